#include "facts/season/schedule/PostSeason.h"

#include "facts/season/schedule/ScheduleInfo.h"

namespace MyClub::Season {
bool PostSeason::ApplySeries(const ScheduleInfo& info, const TeamManager& teamMgr) {
    *this = {};
    for (auto& row : SeasonPostSeasonTBL::GetDatas(info.seasonCalendar().postSeasonCase())) {
        if (schedules.emplace_back(row, info.level).ApplyMatchSchedule(teamMgr)) continue;
        schedules.clear();
        break;
    }
    return isValid();
}

bool PostSeason::ApplyNextSeries(SeriesType next, const TeamManager& teamMgr) {
    using Game = SeasonPostSeasonScheduleData;
    if (next > SeriesType::PostSeason_S) return true;
    for (const PostSeasonSchedule& series : schedules) {
        if (+series.seriesType != +next - 1) continue;
        PostSeasonSchedule* target = FindScheduleByMatchNo(next, series.nextSeriesMatchNo);
        if (!series.winTeam() || !target) return false;
        int key = series.nextSeriesSeedNo;
        if (key != Game::firstTeamKey && key != Game::secondTeamKey) continue;
        if (!target->ApplyMatchTeam(key, series.winTeam()->seedNo, teamMgr)) return false;
    }
    return true;
}

bool PostSeason::ApplyNextRound(const ScheduleInfo& info, const TeamManager& teamMgr) {
    MatchInfos games;
    for (const PostSeasonSchedule& series : schedules) {
        if (series.seriesType != info.seriesType || series.isSeriesEnding()) continue;
        series.SetStarter(teamMgr, info.roundNumber - 1);
        std::ranges::copy(series.matchSchedule.GatherRoundMatches(info.roundNumber), std::back_inserter(games));
    }
    return !games.empty() && matchPlaying.ApplyNextRound(info.roundNumber, games);
}

bool PostSeason::ApplyRoundResult(SeriesType stage, const TeamManager& teamMgr) {
    if (!matchPlaying.ApplyRoundResult(teamMgr, false)) return false;
    for (PostSeasonSchedule& series : schedules)
        if (series.seriesType == stage) series.RefreshSeries();
    return true;
}

bool PostSeason::IsSeriesEnding(SeriesType stage) const {
    return std::ranges::all_of(schedules,
                               [=](auto& each) { return each.seriesType != stage || each.isSeriesEnding(); });
}

bool PostSeason::IsSeriesEnable(SeriesType stage) const {
    return std::ranges::all_of(schedules,
                               [=](auto& each) { return each.seriesType != stage || each.isSeriesEnable(); });
}

template <class Test>
PostSeasonSchedule* PostSeason::Find(SeriesType stage, Test test) {
    auto found = std::ranges::find_if(schedules, [&](auto& each) { return each.seriesType == stage && test(each); });
    return found == schedules.end() ? nullptr : &*found;
}

PostSeasonSchedule* PostSeason::FindScheduleByMatchNo(SeriesType stage, int matchNo) {
    return Find(stage, [=](auto& series) { return series.seriesMatchNo == matchNo; });
}

PostSeasonSchedule* PostSeason::FindScheduleByMatchTeam(SeriesType stage, int awayTeamID, int homeTeamID) {
    return Find(stage, [=](auto& series) {
        return series.firstTeam.teamID == awayTeamID || series.firstTeam.teamID == homeTeamID;
    });
}

PostSeasonSchedule* PostSeason::FindScheduleByUserMatch(SeriesType stage) {
    return Find(stage, [](auto& series) { return series.isUserMatch(); });
}

int PostSeason::GetTeamIDByResult(SeriesType stage, int matchNo, bool isWinner) {
    const PostSeasonSchedule* series = FindScheduleByMatchNo(stage, matchNo);
    if (!series || !series->isSeriesEnding()) return 0;
    return (isWinner ? series->winTeam() : series->loseTeam())->teamID;
}
}  // namespace MyClub::Season
