#include "club/growth/results/MyClubPromoteSkillLevelUpBoxUI.h"

#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/skills/SkillUI.h"
#include "club/growth/skills/PlayerDetailMentoringUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteSkillLevelUpBoxUI)
POPUP(MyClubPromoteSkillLevelUpBoxUI, 70, Popup::Page, 970, UIResc("MyClub", "MyClubPromoteSkillLevelUpBoxUI"))
RECORD(MyClubPromoteSkillLevelUpBoxUI::ChangeUI)

namespace {
const MyClubPlayerSkillListData& LevelBefore(const MyClubPlayerSkillListData& skill) {
    for (auto& other : MyClubPlayerSkillListTBL::GetDatas())
        if (other.nextLevelTID == skill.tID) return other;
    return skill;
}
}  // namespace

void MyClubPromoteSkillLevelUpBoxUI::ChangeUI::Apply(int nameString, std::string_view before, std::string_view after,
                                                     int color) {
    UIUtil::SetText(label_Name, nameString);
    UIUtil::SetText(label_Before, before);
    UIUtil::SetText(label_After, after);
    UIUtil::SetColor(label_After, color);
}

Ref<MyClubPromoteSkillLevelUpBoxUI> MyClubPromoteSkillLevelUpBoxUI::Open(const Net::A_MYCLUB_CARD_SKILL_LEVELUP& told) {
    auto card = DataCenter::Inst::myClubMgr->roster->FindCard(told.cardUID);
    auto* attribute = card && card->myClubInfo ? card->myClubInfo->GetAttribute(told.slotIdx) : nullptr;
    if (!attribute || !attribute->isValid()) return {};
    auto box = MainUI::Open<MyClubPromoteSkillLevelUpBoxUI>(UI::MyClubPromoteSkillLevelUpBoxUI);
    if (!box) return {};
    box->shown = told;
    box->Apply(*attribute);
    AppSound::PlayUISound(told.isSuccess ? UIEffectSound::TrainingShow : UIEffectSound::Enhance_Fail);
    return box;
}

void MyClubPromoteSkillLevelUpBoxUI::Apply(const MyClub::Attribute& attribute) {
    constexpr int successColor = 13, failureColor = 15;
    const auto& after = *attribute.data();
    const auto& before = shown.isSuccess ? LevelBefore(after) : after;
    const int color = shown.isSuccess ? successColor : failureColor;
    uiSkill->Apply(attribute);
    UIUtil::SetText(label_result, shown.isSuccess ? Texts::skillHasRisen : Texts::skillHasStayed);
    UIUtil::SetColor(label_result, color);
    UIUtil::SetActive(eff_Success, shown.isSuccess);
    UIUtil::SetActive(go_Failure, !shown.isSuccess);
    uiLevel.Apply(Texts::wordLevel, ToText(before.level), ToText(after.level), color);
    for (size_t row = 0; row < after.addStat.size(); ++row) {
        auto added = [row](const MyClubPlayerSkillListData& skill) {
            return Manage::Utility::GetStringFormat(Texts::ratingPlus, skill.addStat[row].addStatData.statValue);
        };
        UIUtil::SetActive(uiStats.at(row).root, after.addStat[row].isValid());
        if (after.addStat[row].isValid())
            uiStats[row].Apply(after.addStat[row].nameTID, added(before), added(after), color);
    }
}

void MyClubPromoteSkillLevelUpBoxUI::OnClose() {
    SetActive(false);
    if (shown.isSuccess) PlayerDetailMentoringUI::ShowLevelUp(shown.cardUID, shown.slotIdx);
}
