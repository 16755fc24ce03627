#pragma once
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

// The film that pays a reward: one of the player's own lineup under the lights. It can be closed before its end.
class SpotlightUI : public UIBase {
public:
    static Shared<PlayerBase> NextStar();  // the lineup's players take turns; none without a lineup
    // Tells once whether it was seen to the end. False without a lineup.
    static bool Play(Action<bool> onClosed);

    void Clear() override;
    bool Shuts() override { return Close(false), true; }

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
    Ref<Text> label_Name, label_Team;
    Ref<Slider> slider_Seen;
    Action<bool> onClosed;
    int shot = 0;
    float shownFor = 0;  // the present shot, in seconds

    FIELDS(UIBase, stageTemplate, image, anim_Cut, label_Name, label_Team, slider_Seen)
    METHODS(OnClickClose)
};
