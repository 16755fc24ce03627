#pragma once
#include "lobby/mastery/MasteryTables.h"
#include "ui/UIBase.h"

class Text;
class UserInfoMasteryUnitUI;

// A step: what can be learned side by side, once something of the step before is known.
class UserInfoMasterySlotUI : public UIBase {
public:
    void Apply(const UserMasteryStepData& step);

private:
    Ref<Text> text_Step;
    Ref<SceneObject> group_Curtain;
    std::vector<Ref<UserInfoMasteryUnitUI>> masteryUnitUIs;

    FIELDS(UIBase, text_Step, group_Curtain, masteryUnitUIs)
};
