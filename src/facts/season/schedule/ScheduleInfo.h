#pragma once
#include "facts/season/SeriesType.h"
#include "facts/season/schedule/SeasonCalendarRules.h"

namespace MyClub::Season {
ENUM(ProgressState, None, Start, Ing, Result, End, EndToMain)
ENUM(MatchState, Waiting, Playing, Finish, Result, Simul)  // of the player's game in this round

// Where a season stands, as the service has told.
struct ScheduleInfo {
    bool isMatchPlaying() const { return matchState == MatchState::Playing; }
    bool isMatchWaiting() const { return matchState == MatchState::Waiting; }
    bool isPennantRace() const { return seriesType < SeriesType::PostSeason_C; }
    bool isPennantRaceResult() const { return seriesType == SeriesType::PennantResult; }
    bool isSeasonResult() const { return nextSeriesType == SeriesType::SeriesResult; }
    SeasonCalendar seasonCalendar() const { return {calendar, level, userTeamTID}; }
    bool IsUserTeam(int teamTID) const { return teamTID == userTeamTID; }

    ProgressState progressState{};
    MatchState matchState{};
    SeriesType seriesType{};
    int roundNumber = 0;  // of that stage, from 1
    int userTeamTID = 0;
    int level = 0;
    int calendar = 0;  // by which it plays
    SeriesType nextSeriesType{};
    int nextRoundNumber = 0;
    int seriesRank = 0, pennantRaceRank = 0;
    bool isHasPostSeason = false;            // the player's team has reached it
    int hrDerbyIndex = 0, allStarIndex = 0;  // an event is due while its round's mark is above this
};
}  // namespace MyClub::Season
