#include "club/season/hub/MyClubSeasonMatchStartGameUI.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cards/utility/PlayerUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(MyClubSeasonMatchStartGameUI::TeamUI)
COMPONENT(MyClubSeasonMatchStartGameUI)
COMPONENT(MyClubSeasonMatchStartResultUI)

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

namespace {
const PostSeasonSchedule* SeriesOf(const MatchInfo& game) {
    auto& league = scheduleMgr();
    return league.postSeason.FindScheduleByMatchTeam(league.seriesType(), game.awayTeamID, game.homeTeamID);
}

// What was played in this stage: its season, or its series.
OtherRecord GamesOf(const Team& team, const MatchInfo& game) {
    if (scheduleMgr().scheduleInfo.isPennantRace())
        return {team.rankInfo->winCount, team.rankInfo->loseCount, team.rankInfo->drawCount};
    auto series = SeriesOf(game);
    if (!series) return {};
    return {series->GetTeamWinCount(team.teamTID), series->GetTeamLoseCount(team.teamTID),
            series->GetTeamDrawCount(team.teamTID)};
}

// The first of a series may have a win before it begins.
bool BeganAhead(const Team& team, const MatchInfo& game) {
    auto series = SeriesOf(game);
    return series && series->firstTeam.teamID == team.teamTID && series->firstTeam.bonusPoint > 0;
}
}  // namespace

void MyClubSeasonMatchStartGameUI::TeamUI::Apply(const Team& team, const MatchInfo& game) const {
    const OtherRecord games = GamesOf(team, game);
    unit_Ground->Apply(team.teamTID);
    unit_Team->Apply(team.teamTID);
    image_MyTeam->SetActive(team.isUserTeam);
    UIUtil::SetText(text_WLD, BeganAhead(team, game) ? Texts::wonDrawnLostWithStart : Texts::wonDrawnLost,
                    games.winCount, games.drawCount, games.loseCount);
    UIUtil::SetText(text_Rank, Texts::placeOfStarter, team.ranking());
    const TeamTotalRecord& total = team.seasonRecords().totalRecord;
    UIUtil::SetText(text_AVG, "{0:.000}", total.batterRecords.AVG());
    UIUtil::SetText(text_Homerun, "{0}", total.batterRecords.GetRecord(BatterRecordType::Homerun));
    UIUtil::SetText(text_ERA, "{0:0.00}", total.pitcherRecords.ERA());
    ApplyStarter(team);
}

void MyClubSeasonMatchStartGameUI::TeamUI::ApplyStarter(const Team& team) const {
    auto card = team.teamRoster->FindCardByLineupIndex(team.starter, true);
    uiCard->Apply(card);
    if (!card) return;
    auto pitched = team.seasonRecords().FindPitcherRecord(card->cardUID, 0);
    const PitcherRecord record = pitched ? *pitched : PitcherRecord();
    UIUtil::SetText(text_StarterRec, Texts::winsLossesERA, record.GetRecord(PitcherRecordType::Win),
                    record.GetRecord(PitcherRecordType::Lose), Format("{0:0.00}", record.ERA()));
    UIUtil::SetText(text_Stater, "{0} {1}", Manage::Utility::GetPositionNameENG(card->position()), card->name());
    UIUtil::SetText(text_Control, "{0}", card->GetStat(PlayerStat::P_Control));
    UIUtil::SetText(text_BallPower, "{0}", card->GetStat(PlayerStat::P_BallPower));
    UIUtil::SetText(text_Mental, "{0}", card->GetStat(PlayerStat::P_Mental));
}

void MyClubSeasonMatchStartGameUI::Apply() {
    auto& league = scheduleMgr();
    const MatchPlay* play = league.GetUserMatchPlay();
    if (!play) return;
    const MatchInfo& game = *play->matchInfo;
    for (auto [side, teamTID] : {std::pair(&ui_AwayTeam, game.awayTeamID), {&ui_HomeTeam, game.homeTeamID}})
        if (auto team = league.teamMgr.FindTeam(teamTID)) side->Apply(*team, game);
    unit_Ballpark->SetStadiumByTeamTID(game.homeTeamID);
}

void MyClubSeasonMatchStartResultUI::Apply() {
    auto own = scheduleMgr().userTeam();
    if (!own) return;
    unit_Team->Apply(own->teamTID);
    UIUtil::SetText(text_WLD, Texts::wonDrawnLost, own->rankInfo->winCount, own->rankInfo->drawCount,
                    own->rankInfo->loseCount);
    UIUtil::SetActive(go_GoesOn, scheduleMgr().scheduleInfo.isHasPostSeason);
}

void MyClubSeasonMatchStartResultUI::OnClickNext() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onNext();
}
