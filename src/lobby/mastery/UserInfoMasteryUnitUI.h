#pragma once
#include "runtime/object/Shared.h"
#include "runtime/ui/Touches.h"
#include "ui/UIBase.h"

class Text;
namespace Mastery {
class MasteryBase;
}

// One thing to learn. A touch learns its next level, a long one only explains it.
class UserInfoMasteryUnitUI : public UIBase, public PointerTarget {
public:
    void Apply(const Shared<Mastery::MasteryBase>& mastery, int step, bool isLocked);

    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;
    bool OnPointerClick(const Pointer&) override;

private:
    void Refresh();
    void ActvieDescription();
    void OnInteractAttribute();
    void AskLevelUp();

    Ref<Text> text_title, text_Level;
    Ref<SceneObject> sprite_Learning, sprite_Master;
    Shared<Mastery::MasteryBase> masteryBase;
    int step = 0;
    bool isLock = false, isMute = false;

    FIELDS(UIBase, text_title, text_Level, sprite_Learning, sprite_Master)
};
