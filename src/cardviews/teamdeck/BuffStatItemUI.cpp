#include "cardviews/teamdeck/BuffStatItemUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/utility/PlayerUtility.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UISprite.h"

COMPONENT(BuffStatItemUI)

BuffStatItemUI::Stats BuffStatItemUI::AllStats() {
    using enum PlayerStat;
    static constexpr PlayerStat all[] = {B_Contact, B_Power,     B_BattingEye, R_Sense,  D_Defense,
                                         P_Control, P_BallPower, P_Stamina,    P_Mental, D_Throw};
    return all;
}

StatUnitUITemplate::StatKind BuffStatItemUI::GetStatKind(PlayerStat stat) {
    using enum StatUnitUITemplate::StatKind;
    if (stat <= PlayerStat::R_Sense) return Batter;
    if (stat <= PlayerStat::D_Throw) return Defense;
    return stat < PlayerStat::Max ? Pitcher : None;
}

void BuffStatItemUI::Init() {
    if (!statUnitUIs.empty()) return;
    statUnitUIs = manualStatUIs;
    if (!statUnitUIs.empty()) return;
    for (int i = 0; i < unitStatCount; ++i)
        statUnitUIs.push_back(MakeUIWithPrefab<StatUnitUITemplate>(unitStatParent, addStatTemplate));
}

template <class ValueOf>
void BuffStatItemUI::ShowValues(Stats stats, bool withTitles, ValueOf valueOf) {
    Init();
    for (size_t i = 0; i < std::min(stats.size(), statUnitUIs.size()); ++i)
        statUnitUIs[i]->Apply(valueOf(stats[i]), GetStatKind(stats[i]), withTitles ? stats[i] : PlayerStat::Max);
}

void BuffStatItemUI::ShowTarget(std::string_view name, ColorUnit::State mark) {
    UIUtil::SetText(text_Target, name);
    if (image_Target) image_Target->SetColorOption(mark);
}

void BuffStatItemUI::Reset(bool isPitcher) {
    Init();
    ShowTarget("-", isPitcher ? ColorUnit::State::Custom1 : ColorUnit::State::Custom3);
    for (auto& cell : statUnitUIs) cell->Apply(0, StatUnitUITemplate::StatKind::None, PlayerStat::Max);
}

void BuffStatItemUI::Apply(const StatUnit& bonus, Stats stats) {
    ShowValues(stats, true, [&](PlayerStat stat) { return bonus.Get(stat); });
}

void BuffStatItemUI::Apply(const MyClub::TeamHeadCoachStat& target, Stats stats) {
    ShowTarget(target.targetTxt, target.isPitcher ? ColorUnit::State::Custom0 : ColorUnit::State::Custom2);
    ShowValues(stats, true, [&](PlayerStat stat) { return target.GetStat(stat); });
}

void BuffStatItemUI::Apply(PlayerBase& card, Stats stats, int order) {
    ApplyPlayer(card);
    const StatUnit* bonus = card.myClubCoachStatus();
    auto valueOf = [&](PlayerStat stat) { return bonus ? bonus->Get(stat) : 0; };
    ShowValues(stats, false, valueOf);
    if (!image_Bg) return;

    using enum ColorUnit::State;
    if (std::ranges::none_of(stats, [&](PlayerStat stat) { return valueOf(stat) > 0; }))
        image_Bg->SetColorOption(order % 2 == 0 ? Custom0 : Custom1);
    else if (card.myClubInfo && card.myClubInfo->isPreferEffect)
        image_Bg->SetColorOption(card.isPitcher() ? Custom2 : Custom3);
    else
        image_Bg->SetColorOption(card.isPitcher() ? Custom4 : Custom5);
}

void BuffStatItemUI::ApplyPlayer(const PlayerBase& card) {
    UIUtil::SetText(text_YearXPlayerName, Manage::Utility::GetPlayerYearNameText(card.cardTID()));
    if (card.position() == PlayerPosition::Max)
        UIUtil::SetText(text_Position, Texts::bench);
    else
        UIUtil::SetText(text_Position, Manage::Utility::GetPositionName(card.position()));
    Manage::Utility::SetTagImage(image_GradeIcon, card.cardKindTID());
}
