#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "runtime/ui/Touches.h"
#include "ui/UIBase.h"

class Image;
class Slider;
class Text;
struct Sprite;
namespace Mastery {
class MasteryBase;
}

// One thing to learn. A touch learns its next level; a long one, or a mouse that rests there, only explains it.
class UserInfoMasteryUnitUI : public UIBase, public PointerTarget {
public:
    using Describe = Action<bool, const Mastery::MasteryBase&, const LayoutRect&>;  // shown or not, what, and where

    void Apply(const Shared<Mastery::MasteryBase>& mastery, int step, bool isLocked);

    void OnPointerEnter(const Pointer&) override;
    void OnPointerExit(const Pointer&) override;
    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;
    bool OnPointerClick(const Pointer&) override;

    Describe onActiveDescription;

private:
    void Refresh();
    void ShowDescription();
    void ActiveDescription();
    void InactiveDescription();
    void OnInteractAttribute();
    void AskLevelUp();
    void SendLevelUp();

    Ref<Text> text_title, text_Effect, text_LevelNum, text_LevelMax;
    Ref<SceneObject> group_Level, display_LevelNum, display_LevelMax;
    Ref<Slider> slider_Level;
    Ref<Image> button_Interaction;
    Shared<Sprite> sprite_Zero, sprite_Learning, sprite_avaliableLevelup, sprite_Master;
    Ref<LayoutRect> pivot_Tooltip;
    Shared<Mastery::MasteryBase> masteryBase;
    int step = 0;
    bool isLock = false;
    bool isDescribed = false;
    bool isMute = false;  // this touch has shown the tooltip

    FIELDS(UIBase, text_title, text_Effect, text_LevelNum, text_LevelMax, group_Level, display_LevelNum,
           display_LevelMax, slider_Level, button_Interaction, sprite_Zero, sprite_Learning, sprite_avaliableLevelup,
           sprite_Master, pivot_Tooltip)
};
