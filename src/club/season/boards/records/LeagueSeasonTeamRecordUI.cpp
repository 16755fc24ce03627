#include "club/season/boards/records/LeagueSeasonTeamRecordUI.h"

#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitRecordUI.h"

COMPONENT(LeagueSeasonTeamRecPageUI)
COMPONENT(LeagueSeasonTeamRecordUI)

namespace {
// Of the season, which is all series where there is no pennant race.
MyClub::Season::OtherRecord ResultsOf(const MyClub::Season::Team& team) {
    auto& standing = *team.rankInfo;
    MyClub::Season::OtherRecord games{standing.winCount, standing.loseCount, standing.drawCount};
    if (team.hasPennantRace) return games;
    for (auto& series : MyClub::Utility::scheduleMgr().postSeason.schedules) {
        games.winCount += series.GetTeamWinCount(team.teamTID);
        games.loseCount += series.GetTeamLoseCount(team.teamTID);
        games.drawCount += series.GetTeamDrawCount(team.teamTID);
    }
    return games;
}
}  // namespace

void LeagueSeasonTeamRecPageUI::Apply(const MyClub::Season::OtherRecord& results, const TeamTotalRecord* totals) {
    UIUtil::SetText(text_Tally, Texts::wonDrawnLostShort, results.winCount, results.drawCount, results.loseCount);
    UIUtil::SetText(text_GameCount, "{0:N0}", results.gameCount());
    for (auto& row : unit_PitcherRecs) row->Apply(totals ? &totals->pitcherRecords : nullptr);
    for (auto& row : unit_BatterRecs) row->Apply(totals ? &totals->batterRecords : nullptr);
}

void LeagueSeasonTeamRecordUI::Apply(const MyClub::Season::Team& userTeam) {
    regularRec->Apply(ResultsOf(userTeam), &userTeam.seasonRecords().totalRecord);
    totalRec->Apply(userTeam.totalResult.value_or(MyClub::Season::OtherRecord()),
                    userTeam.totalRecord ? &*userTeam.totalRecord : nullptr);
}
