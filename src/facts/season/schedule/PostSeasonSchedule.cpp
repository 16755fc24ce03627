#include "facts/season/schedule/PostSeasonSchedule.h"

#include "facts/season/league/SeasonTeam.h"

namespace MyClub::Season {
constexpr int firstTeamKey = SeasonPostSeasonScheduleData::firstTeamKey;
constexpr int secondTeamKey = SeasonPostSeasonScheduleData::secondTeamKey;

PostSeasonSchedule::PostSeasonSchedule(const SeasonPostSeasonMatchData& row, int level)
    : seriesType(row.seriesType),
      seriesMatchNo(row.seriesMatchNo),
      nextSeriesMatchNo(row.nextSeriesMatchNo),
      nextSeriesSeedNo(row.nextSeriesSeedNo),
      maxWinCount(row.victoryPoint),
      firstTeam{row.firstSeedNo, firstTeamKey, row.bonusPoint},
      secondTeam{row.secondSeedNo, secondTeamKey},
      level(level) {}

bool PostSeasonSchedule::ApplyMatchSchedule(const TeamManager& teamMgr) {
    matchSchedule = {};
    auto seat = [&](int key, int seedNo) { return seedNo < 1 || ApplyMatchTeam(key, seedNo, teamMgr); };
    return seat(firstTeamKey, firstTeam.seedNo) && seat(secondTeamKey, secondTeam.seedNo) &&
           MakeUpSchedule(minMatchCount());
}

bool PostSeasonSchedule::ApplyMatchTeam(int key, int seedNo, const TeamManager& teamMgr) {
    auto team = teamMgr.FindTeamBySeedNo(seedNo);
    if (!team) return false;
    TEAM& side = key == firstTeamKey ? firstTeam : secondTeam;
    side.seedNo = seedNo;
    side.teamID = team->teamTID;
    side.isUserTeam = team->isUserTeam;
    team->SetStarter(0);
    for (auto& game : matchSchedule.matchInfos) {
        if (game->awayTeamID == key) game->awayTeamID = side.teamID;
        if (game->homeTeamID == key) game->homeTeamID = side.teamID;
        game->isUserMatch = isUserMatch();
    }
    return true;
}

// The table's games for this stage, all of them and again, until there are so many.
bool PostSeasonSchedule::MakeUpSchedule(int gameCount) {
    auto rows = SeasonPostSeasonScheduleTBL::GetScheduleDataList(level, seriesType);
    auto teamOf = [this](int key) { return (key == firstTeamKey ? firstTeam : secondTeam).teamID; };
    while (!rows.empty() && matchSchedule.matchCount() < gameCount)
        for (auto& row : rows)
            matchSchedule.Add({.roundNumber = matchSchedule.matchCount() + 1,
                               .roundMatch = seriesMatchNo,
                               .awayTeamID = teamOf(row.awayTeam),
                               .homeTeamID = teamOf(row.homeTeam),
                               .isUserMatch = isUserMatch()});
    return !rows.empty();
}

void PostSeasonSchedule::RefreshSeries() {
    OtherRecord first;
    for (auto& game : GatherResultMatches())
        first.Result(game->GetTeamScoreByTeamTID(firstTeam.teamID) - game->GetTeamScoreByTeamTID(secondTeam.teamID));
    firstTeam.winCount = secondTeam.loseCount = first.winCount;
    firstTeam.loseCount = secondTeam.winCount = first.loseCount;
    firstTeam.drawCount = secondTeam.drawCount = first.drawCount;
    if (!isSeriesEnding()) MakeUpSchedule(minMatchCount() + first.drawCount);
}

void PostSeasonSchedule::SetStarter(const TeamManager& teamMgr, int slot) const {
    for (int teamID : {firstTeam.teamID, secondTeam.teamID})
        if (auto team = teamMgr.FindTeam(teamID)) team->SetStarter(slot);
}

const PostSeasonSchedule::TEAM* PostSeasonSchedule::winTeam() const {
    if (secondTeam.gamePoint() >= maxWinCount) return &secondTeam;
    return firstTeam.gamePoint() >= maxWinCount ? &firstTeam : nullptr;
}

PostSeasonSchedule::TEAM PostSeasonSchedule::Side(int teamID) const {
    return firstTeam.teamID == teamID ? firstTeam : secondTeam.teamID == teamID ? secondTeam : TEAM();
}

MatchInfos PostSeasonSchedule::GatherResultMatches(int firstRound) const {
    MatchInfos games = matchSchedule.matchInfos;
    std::erase_if(games, [=](auto& game) { return !game->isMatchEnd || game->roundNumber < firstRound; });
    return games;
}

MatchInfos PostSeasonSchedule::GatherDisplayMatches() const {
    if (isSeriesEnding()) return GatherResultMatches();
    MatchInfos games = matchSchedule.matchInfos;
    games.resize(std::min(games.size(), size_t(minMatchCount() + firstTeam.drawCount)));
    return games;
}
}  // namespace MyClub::Season
