#include "lobby/mastery/UserInfoMasterySlotUI.h"

#include "lobby/account/UserInfo.h"
#include "lobby/mastery/UserInfoMasteryUnitUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoMasterySlotUI)

void UserInfoMasterySlotUI::Apply(const UserMasteryStepData& step) {
    constexpr int stepText = 929313;
    auto& manager = UserInfo::Inst().masteryMgr;
    auto masteries = manager.GetMasteryBasesFromListTIDList(step.lstMasteryListTID);
    bool isOpen = manager.IsOpen(step);
    UIUtil::SetText(text_Step, stepText, step.slotNum);
    UIUtil::SetActive(group_Curtain, !isOpen);
    for (size_t i = 0; i < masteryUnitUIs.size(); ++i) {
        auto& unit = masteryUnitUIs[i];
        unit->SetActive(i < masteries.size());
        if (i < masteries.size()) unit->Apply(masteries[i], step.slotNum, !isOpen);
    }
}
