#include "club/season/RankingRules.h"

#include <algorithm>
#include <tuple>

namespace MyClub::Season {
void TeamRankInfo::ApplyTeamRecord(int win, int lose, int draw, int successive) {
    winCount = win;
    loseCount = lose;
    drawCount = draw;
    winContinue = successive;
    int decided = win + lose;
    winRate = decided < 1 ? 0 : float(win) / float(decided);
}

void TeamRankInfo::ApplyTeamRanking(const TeamRankInfo& topRankTeam, int rank) {
    prevRanking = ranking;
    ranking = rank;
    ApplyGameBehind(topRankTeam);
}

void TeamRankInfo::ApplyGameBehind(const TeamRankInfo& topRankTeam) {
    gameBehind = float(topRankTeam.winCount - winCount + loseCount - topRankTeam.loseCount) * 0.5f;
}

Shared<TeamRankInfo> TeamRanking::Find(int teamID) const {
    auto team = std::ranges::find(teamRanks, teamID, [](auto& rank) { return rank->teamID; });
    return team == teamRanks.end() ? nullptr : *team;
}

bool TeamRanking::ApplyRanking() {
    if (teamRanks.empty()) return false;
    std::ranges::sort(teamRanks, {}, [](auto& team) {
        return std::tuple(-team->winRate, -team->winCount, team->loseCount, team->sortID, -team->teamID);
    });
    int played = 0, rank = 0;
    std::pair<int, int> record(-1, -1);
    for (auto& team : teamRanks) {
        if (!team->gameCount()) {
            team->ApplyTeamRanking(*teamRanks[0], 1);
            continue;
        }
        ++played;
        std::pair own(team->winCount, team->loseCount);
        if (own != record) rank = played;
        record = own;
        team->ApplyTeamRanking(*teamRanks[0], rank);
    }
    return true;
}
}  // namespace MyClub::Season
