#include "facts/season/schedule/PennantRace.h"

#include "facts/season/schedule/ScheduleInfo.h"
#include "facts/season/tables/SeasonScheduleTBL.h"

namespace MyClub::Season {
bool PennantRace::Initialize(const ScheduleInfo& info) {
    *this = {};
    int number = 0;
    for (const SeasonScheduleData& row : info.seasonCalendar().games()) {
        number = row.round == matchSchedule.maxRoundNo ? number + 1 : 1;
        matchSchedule.Add({.roundNumber = row.round,
                           .roundMatch = number,
                           .awayTeamID = row.awayTeamID,
                           .homeTeamID = row.homeTeamID,
                           .isUserMatch = info.IsUserTeam(row.awayTeamID) || info.IsUserTeam(row.homeTeamID),
                           .hrDerbyIndex = row.hrDerby,
                           .allStarIndex = row.allStar});
    }
    matchSchedule.AdjustMatchNo();
    return isValid();
}

bool PennantRace::ApplyNextRound(const ScheduleInfo& info) {
    return matchPlaying.ApplyNextRoundEx(info.roundNumber, matchSchedule.GatherRoundMatches(info.roundNumber),
                                         info.allStarIndex);
}
}  // namespace MyClub::Season
