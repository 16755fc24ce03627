#pragma once
#include <span>
#include <string>
#include <vector>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class ClipAnimation;
class PlayerBase;
class RawImage;
class Slider;
class Text;

namespace Shop {
class Director;
}

// The film that pays a reward: one of the player's own lineup under the lights, or somebody who plays in the league
// today. It can be closed before its end.
class SpotlightUI : public UIBase {
public:
    static Shared<PlayerBase> NextStar();  // they take turns; none without a lineup
    // Tells once whether it was seen to the end. False without a lineup.
    static bool Play(Action<bool> onClosed);

    void Clear() override;
    void OnBackKey() override { Close(false); }

protected:
    void OnFrame() override;

private:
    void Present(const Shared<PlayerBase>& star);
    Routine Film(int cardTID);
    void OnClickClose() { Close(false); }
    void Close(bool isWatched);

    Ref<SceneObject> stageTemplate;
    Ref<Shop::Director> director;
    Ref<RawImage> image;
    Ref<ClipAnimation> anim_Cut;
    Ref<Text> label_Name, label_Team, label_Fact;
    Ref<Slider> slider_Seen;
    Action<bool> onClosed;
    std::span<const int> shots;
    std::vector<std::string> facts;  // one is told with each
    size_t shot = 0;
    float shownFor = 0;  // the present shot, in seconds

    FIELDS(UIBase, stageTemplate, image, anim_Cut, label_Name, label_Team, label_Fact, slider_Seen)
    METHODS(OnClickClose)
};
