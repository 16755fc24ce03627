/*
 * Tells whether a team's next game can settle its place in the post-season, by ranking the league
 * once as if it won and once as if it lost.
 */
#include "facts/season/league/Decider.h"

#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"

// All others come out the other way.
static int PlaceAfter(const MyClub::Season::TeamRanking& standings, int teamID, int deltaScore) {
    MyClub::Season::TeamRanking then;
    for (auto& team : standings.teamRanks) {
        // Copies take the imagined result, so the real standings stay untouched.
        auto later = MakeShared<MyClub::Season::TeamRankInfo>(*team);
        later->ApplyGameResult(team->teamID == teamID ? deltaScore : -deltaScore);
        then.Add(later);
    }
    then.ApplyUniqueRank();
    return then.Find(teamID)->ranking;
}

bool MyClub::Season::IsDecider(const TeamRanking& standings, int teamID) {
    // Find guards PlaceAfter, which uses the team unchecked. A team that is 5th after a win and
    // 6th after a loss has a decider.
    return standings.Find(teamID) && PlaceAfter(standings, teamID, 1) <= lastToGoOn &&
           PlaceAfter(standings, teamID, -1) > lastToGoOn;
}

bool MyClub::Season::IsDecider(const ScheduleManager& league) {
    auto level = SeasonSettingDifficultTBL::GetData(league.level());
    return level && level->isHasPostSeason && league.seriesType() == SeriesType::PennantRace &&
           league.roundNumber() == league.pennantRace.maxRoundNumber() &&
           IsDecider(league.teamRanking, league.userTeamTID());
}
