#pragma once
#include "account/mastery/MasteryTables.h"
#include "lobby/mastery/UserInfoMasteryUnitUI.h"

// A step: what can be learned side by side, once enough of the step before is known.
class UserInfoMasterySlotUI : public UIBase {
public:
    void SetDescription(const UserInfoMasteryUnitUI::Describe& onActiveDescription);
    void Apply(const UserMasteryStepData& step);

private:
    Ref<Text> text_Step, text_Required;
    Ref<SceneObject> group_Curtain, image_ArrowHead, image_RectHead;
    std::vector<Ref<UserInfoMasteryUnitUI>> masteryUnitUIs;

    FIELDS(UIBase, text_Step, text_Required, group_Curtain, image_ArrowHead, image_RectHead, masteryUnitUIs)
};
