#pragma once
#include "facts/season/schedule/MatchPlaying.h"
#include "facts/season/schedule/PostSeasonSchedule.h"

namespace MyClub::Season {
// The bracket that follows the pennant race. A stage may have several series; their winners move on together.
class PostSeason {
public:
    bool isValid() const { return !schedules.empty(); }
    bool ApplySeries(const ScheduleInfo& info, const TeamManager& teamMgr);  // the whole bracket, from the seeds
    bool ApplyNextSeries(SeriesType next, const TeamManager& teamMgr);       // the winners before it take their seats
    bool ApplyNextRound(const ScheduleInfo& info, const TeamManager& teamMgr);
    bool ApplyRoundResult(SeriesType stage, const TeamManager& teamMgr);

    // Of all series of that stage
    bool IsSeriesEnding(SeriesType stage) const;
    bool IsSeriesEnable(SeriesType stage) const;

    // None where there is no such series.
    PostSeasonSchedule* FindScheduleByMatchNo(SeriesType stage, int matchNo);
    PostSeasonSchedule* FindScheduleByMatchTeam(SeriesType stage, int awayTeamID, int homeTeamID);
    PostSeasonSchedule* FindScheduleByUserMatch(SeriesType stage);
    int GetTeamIDByResult(SeriesType stage, int matchNo, bool isWinner);  // 0 until it is decided
    int roundNumber() const { return matchPlaying.roundNumber; }

    std::vector<PostSeasonSchedule> schedules;
    MatchPlaying matchPlaying;

private:
    template <class Test>
    PostSeasonSchedule* Find(SeriesType stage, Test test);
};
}  // namespace MyClub::Season
