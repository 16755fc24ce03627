#include "match/screens/autoplay/SimulationDetailPlayerInfoUI.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/tables/PlayerCardConditionResourceTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/match/GameSituation.h"
#include "facts/match/TeamInfo.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/PlayerTendency.h"
#include "match/screens/MatchUp.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/PlayResultTexts.h"

COMPONENT(SimulationDetailPlayerInfoUI)

void SimulationDetailPlayerInfoUI::Apply(const Match::Player& player, const Match::Team& team,
                                         const std::array<bool, 3>& isUp) {
    ApplyPlayerInfo(player, team);
    ApplyStat(player, isUp);
    ApplyTendency(player);
    isPitcher ? ApplyPitcherRecord(player) : ApplyBatterRecord(player);
}

void SimulationDetailPlayerInfoUI::ApplyPlayerInfo(const Match::Player& player, const Match::Team& team) const {
    const PlayerBase& card = *player.playerBase;
    cardUI->Apply(player.playerBase);
    Manage::Utility::SetTagImage(img_CardKind, card.cardKindTID());
    UIUtil::SetText(txt_Name, "'{0} {1}", card.ToYearString(), card.name());
    if (isPitcher)
        UIUtil::SetText(txt_Position, NameOf(player.pitcherPos()));
    else
        UIUtil::SetText(txt_Position, Texts::numberInOrder, team.curBattingOrder + 1);
    const auto stamina = isPitcher ? MatchUp::Stamina(player) : MatchUp::StaminaBars();
    UIUtil::SetActive(bar_Health, isPitcher && stamina.fatigue <= 0);
    UIUtil::SetActive(bar_Fatigue, stamina.fatigue > 0);
    UIUtil::SetSlider(bar_Health, stamina.health);
    UIUtil::SetSlider(bar_Fatigue, stamina.fatigue);
    const auto condition = PlayerCardConditionResourceTBL::GetData(int(card.conditionState()));
    UIUtil::SetActive(img_Condition, bool(condition));
    if (condition) UIUtil::SetImage(img_Condition, UIUtil::GetAtlas("PlayerCard"), condition->rescID);
    UIUtil::SetColor(img_TeamColor, Manage::Utility::GetTeamColor(team.teamInfo->teamTID));
}

void SimulationDetailPlayerInfoUI::ApplyStat(const Match::Player& player, const std::array<bool, 3>& isUp) const {
    constexpr int raised = 13, plain = 6;
    for (size_t i = 0; i < isUp.size(); ++i) {
        const PlayerStat stat = isPitcher ? MatchUp::pitcherStats[i] : MatchUp::batterStats[i];
        UIUtil::SetText(txt_StatNames[i], Manage::Utility::GetStatName(stat));
        UIUtil::SetText(txt_StatValues[i], Texts::inColor, isUp[i] ? raised : plain, player.playerBase->GetStat(stat));
    }
}

void SimulationDetailPlayerInfoUI::ApplyTendency(const Match::Player& player) const {
    constexpr int faint = 4, bright = 99;
    const auto& habit = player.tendency->data[0];
    UIUtil::SetActive(txt_Tendency, bool(habit));
    if (habit)
        UIUtil::SetText(txt_Tendency, Texts::inColor, player.tendency->isShowing[0] ? bright : faint, habit->name);
}

void SimulationDetailPlayerInfoUI::ApplyBatterRecord(const Match::Player& batter) const {
    constexpr size_t mostResults = 5;
    const BatterRecord* today = batter.batterRec();
    UIUtil::SetText(txt_Today, Texts::hitsInAtBats, today ? today->AB() : 0, today ? today->HIT() : 0);

    const Match::GameManager& match = *Match::Instance::gameMgr;
    auto plays = match.gameSituation->GetListByCardTID(batter.cardTID(), match.gameInfo->inningType());
    std::erase_if(plays, [](auto& play) { return !Match::GameSituation::IsBatterSituation(play.situation); });
    std::string results;
    for (size_t i = plays.size() - std::min(plays.size(), mostResults); i < plays.size(); ++i)
        results += (results.empty() ? "" : " - ") + Unit::Utility::GetResultShortString(plays[i].situation);
    UIUtil::SetText(txt_Results, results);
}

void SimulationDetailPlayerInfoUI::ApplyPitcherRecord(const Match::Player& pitcher) const {
    using enum PitcherRecordType;
    const PitcherRecord* today = pitcher.pitcherRec();
    if (!today) return;
    UIUtil::SetText(txt_Today, Texts::earnedRunAverage, today->ERA());
    UIUtil::SetText(txt_Results, Texts::pitchingLine, today->InningString(), today->GetRecord(PHit),
                    today->GetRecord(PStrikeOut), today->GetRecord(Balls));
}
