#pragma once
#include "match/replay/Clip.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Text;

namespace Match {
class Player;
}

// A clip in three lines: the play, the pitch, the swing. What is amiss with it stands in red in their place.
class InGameReplayClipItemUI : public UIBase {
public:
    void Apply(Shared<Replay::Clip> value);
    void SetCurrent(bool isCurrent);

    Shared<Replay::Clip> clip;

private:
    void ApplyCommon(const Match::Player& batter);
    void ApplyPitching(const Match::Player& pitcher);
    void ApplySwing();

    Ref<Text> label_Common, label_Pitching, label_Swing;
    Ref<SceneObject> sprite_Current;
    bool isWhole = false;

    FIELDS(UIBase, label_Common, label_Pitching, label_Swing, sprite_Current)
};
