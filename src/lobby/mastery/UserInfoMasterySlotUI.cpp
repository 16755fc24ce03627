#include "lobby/mastery/UserInfoMasterySlotUI.h"

#include "account/UserInfo.h"
#include "account/mastery/MasteryBase.h"
#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(UserInfoMasterySlotUI)

namespace {
// A line for each skill that would open it.
std::string RequiredText(const UserMasteryStepData& step) {
    std::string text;
    for (int skillTID : step.lstRequiredMasterySkillTID) {
        auto skill = UserMasterySkillTBL::GetData(skillTID);
        if (auto mastery = skill ? UserInfo::Inst().masteryMgr.GetMastery(skill->listTID) : nullptr)
            text += Manage::Utility::GetStringFormat(text.empty() ? Texts::masteryOpensWith : Texts::masteryOrWith,
                                                     mastery->title(), mastery->GetLevelString(skill->level));
    }
    return text;
}
}  // namespace

void UserInfoMasterySlotUI::SetDescription(const UserInfoMasteryUnitUI::Describe& onActiveDescription) {
    for (auto& unit : masteryUnitUIs) unit->onActiveDescription = onActiveDescription;
}

void UserInfoMasterySlotUI::Apply(const UserMasteryStepData& step) {
    auto& manager = UserInfo::Inst().masteryMgr;
    auto masteries = manager.GetMasteryBasesFromListTIDList(step.lstMasteryListTID);
    bool isLock = !manager.IsOpen(step);
    UIUtil::SetText(text_Step, Texts::masteryStep, step.slotNum);
    UIUtil::SetText(text_Required, isLock ? RequiredText(step) : "");
    ColorSetterUtil::SetColorSetter(text_Step, isLock ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
    UIUtil::SetActive(group_Curtain, isLock);
    UIUtil::SetActive(image_RectHead, isLock);
    UIUtil::SetActive(image_ArrowHead, !isLock);
    for (size_t i = 0; i < masteryUnitUIs.size(); ++i) {
        auto& unit = masteryUnitUIs[i];
        unit->SetActive(i < masteries.size());
        if (i < masteries.size()) unit->Apply(masteries[i], step.slotNum, isLock);
    }
}
