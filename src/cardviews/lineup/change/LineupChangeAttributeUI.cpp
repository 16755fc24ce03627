#include "cardviews/lineup/change/LineupChangeAttributeUI.h"

#include "cards/PlayerBase.h"
#include "cards/RosterType.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(LineupChangeAttributeItem)
COMPONENT(LineupChangeAttributeUI)

namespace {
constexpr std::array rosterTitles{Texts::inInventory, Texts::inLineup, Texts::onFarm};  // by RosterType
constexpr int conditionOfRole = 2, conditionOfPosition = 3, rolePitcher = 0;
}  // namespace

ColorUnit::State LineupChangeAttributeItem::ColorOf(const MyClubPlayerSkillListData& skill) {
    using enum ColorUnit::State;
    int value = skill.conditionValue;
    if (skill.condition == conditionOfRole && value == rolePitcher) return Custom0;
    if (skill.condition != conditionOfPosition || value < 0 || value > +PlayerPosition::Max) return Custom2;
    return Manage::Utility::IsPitcherPosition(PlayerPosition(value)) ? Custom0 : Custom1;
}

void LineupChangeAttributeItem::ApplyAttribute(int skillTID) {
    auto skill = MyClubPlayerSkillListTBL::GetData(skillTID);
    if (!skill) return ShowEmpty(Texts::noSkill);
    Show(Manage::Utility::GetString(skill->nameTID), skill->descTID);
    text_Name->SetColorOption(ColorOf(*skill));
}

void LineupChangeAttributeItem::ApplyTendency(int tendencyTID) {
    auto tendency = PlayerDefineTendencyTBL::GetData(tendencyTID);
    if (!tendency) return ShowEmpty(Texts::noTendency);
    Show(tendency->name, tendency->descTID);
}

void LineupChangeAttributeItem::ShowEmpty(int textID) {
    goEmptyGroup->SetActive(true);
    goEqiupGroup->SetActive(false);
    UIUtil::SetText(text_Empty, textID);
}

void LineupChangeAttributeItem::Show(std::string_view name, int descTID) {
    goEmptyGroup->SetActive(false);
    goEqiupGroup->SetActive(true);
    UIUtil::SetText(text_Name, name);
    UIUtil::SetText(text_Desc, descTID);
}

void LineupChangeAttributeUI::SetRosterTitle(const Ref<Text>& text, const PlayerBase& card) {
    if (size_t(card.rosterNO) < rosterTitles.size()) UIUtil::SetText(text, rosterTitles[size_t(card.rosterNO)]);
}

void LineupChangeAttributeUI::Apply(const PlayerBase& card) {
    SetRosterTitle(text_Title, card);
    uiCharacteric->ApplyTendency(card.playerData() ? card.playerData()->tendency.front() : 0);
    for (size_t i = 0; i < uiItems.size(); ++i) {
        bool hasSlot = card.myClubInfo && i < card.myClubInfo->attribute.lst.size();
        uiItems[i]->ApplyAttribute(hasSlot ? card.myClubInfo->attribute.lst[i].tID : 0);
    }
}
