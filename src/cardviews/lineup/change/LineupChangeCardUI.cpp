#include "cardviews/lineup/change/LineupChangeCardUI.h"

#include "cards/club/MyClubInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailStat_PositionUI.h"
#include "cardviews/lineup/LineupPlace.h"
#include "cardviews/lineup/change/LineupChangeAttributeUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(LineupChangeSkillUI)
COMPONENT(LineupChangeCardUI)

namespace {
std::string PositionText(const PlayerBase& card) {
    using namespace Manage::Utility;
    if (!card.IsIncludeToRoster(+RosterType::Lineup)) return GetPositionName(card.mainPosition());
    if (card.isPitcher()) return GetLineupPositionPitcherName(card.slotIndex());
    if (card.slotIndex() >= LineupUI::battingOrderSize) return LineupUI::PlaceName(card);
    return Format("{0} {1}", GetStringFormat(Texts::placeInOrder, card.slotIndex() + 1),
                  GetPositionName(card.position()));
}
}  // namespace

void LineupChangeSkillUI::Apply(int skillTID) {
    using Manage::Utility::GetString;
    auto skill = skillTID > 0 ? MyClubPlayerSkillListTBL::GetData(skillTID) : Row<MyClubPlayerSkillListData>();
    go_Empty->SetActive(!skill);
    go_Attribute->SetActive(bool(skill));
    if (!skill) return;
    for (auto& text : text_Names) UIUtil::SetText(text, Texts::skillOfLevel, skill->level, GetString(skill->nameTID));
    for (auto& image : image_Icons) UIUtil::SetImage(image, MyClub::Utility::GetMyClubAtlas(), skill->icon);
    for (size_t i = 0; i < text_Effects.size(); ++i) {
        bool adds = i < skill->addStat.size() && skill->addStat[i].isValid();
        UIUtil::SetActive(text_Effects[i], adds);
        if (adds)
            UIUtil::SetText(text_Effects[i], "{0} +{1}", GetString(skill->addStat[i].nameTID),
                            skill->addStat[i].addStatData.statValue);
    }
}

void LineupChangeSkillUI::OnActiveDetail(bool isDetail) {
    go_Summary->SetActive(!isDetail);
    go_Detail->SetActive(isDetail);
}

void LineupChangeCardUI::Apply(const Shared<PlayerBase>& card, bool isSource) {
    playerCard->SetPlayer(card);
    if (!card) return;
    playerCard->SetSelected(isSource);
    playerCard->SetCompared(!isSource);
    UIUtil::SetText(txtPosition, PositionText(*card));
    LineupChangeAttributeUI::SetRosterTitle(txtRoster, *card);
    uiPosition->Apply(card);
    SetAttribute(*card);
}

void LineupChangeCardUI::SetAttribute(const PlayerBase& card) {
    bool hasSkill = card.myClubInfo && card.myClubInfo->attribute.isAttribute();
    go_Empty->SetActive(!hasSkill);
    go_Attribute->SetActive(hasSkill);
    if (!hasSkill) return;
    for (size_t i = 0; i < uiSlots.size(); ++i) uiSlots[i]->Apply(card.myClubInfo->attribute.lst[i].tID);
    OnActiveAttributeDetail(false);
}

void LineupChangeCardUI::OnActiveAttributeDetail(bool isDetail) {
    for (auto& slot : uiSlots) slot->OnActiveDetail(isDetail);
}
