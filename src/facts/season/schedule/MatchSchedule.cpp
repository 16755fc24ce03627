#include "facts/season/schedule/MatchSchedule.h"

#include <algorithm>

namespace MyClub::Season {
template <class Test>
static Shared<MatchInfo> FirstOfRound(const MatchInfos& games, int round, Test test) {
    auto found = std::ranges::find_if(games, [&](auto& game) { return game->roundNumber == round && test(*game); });
    return found == games.end() ? nullptr : *found;
}

int MatchInfo::GetTeamScoreByTeamTID(int teamID) const {
    return teamID == awayTeamID ? awayTeamScore : teamID == homeTeamID ? homeTeamScore : -1;
}

void MatchInfo::Result(int awayScore, int homeScore) {
    awayTeamScore = awayScore;
    homeTeamScore = homeScore;
    isMatchEnd = true;
}

void MatchSchedule::Add(const MatchInfo& game) {
    maxRoundNo = std::max(maxRoundNo, game.roundNumber);
    matchInfos.push_back(MakeShared<MatchInfo>(game));
}

void MatchSchedule::AdjustMatchNo() {
    for (int count = 0; auto& game : matchInfos) game->userMatchNo = game->isUserMatch ? ++count : 0;
}

Shared<MatchInfo> MatchSchedule::Find(int round, int awayTeamID, int homeTeamID) const {
    return FirstOfRound(matchInfos, round,
                        [=](auto& game) { return game.awayTeamID == awayTeamID && game.homeTeamID == homeTeamID; });
}

Shared<MatchInfo> MatchSchedule::GetRoundMatch(int round, int teamID) const {
    return FirstOfRound(matchInfos, round, [=](auto& game) { return game.Has(teamID); });
}

Shared<MatchInfo> MatchSchedule::GetRoundUserMatch(int round) const {
    return FirstOfRound(matchInfos, round, [](auto& game) { return game.isUserMatch; });
}

MatchInfos MatchSchedule::GatherRoundMatches(int round) const {
    MatchInfos games;
    std::ranges::copy_if(matchInfos, std::back_inserter(games), [=](auto& game) { return game->roundNumber == round; });
    return games;
}
}  // namespace MyClub::Season
