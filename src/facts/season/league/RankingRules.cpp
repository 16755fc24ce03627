/*
 * Keeps each team's record and orders the teams by it. Results change a TeamRankInfo, but places
 * and games behind stay as they were until ApplyRanking or ApplyUniqueRank runs.
 */
#include "facts/season/league/RankingRules.h"

#include <algorithm>
#include <tuple>

namespace MyClub::Season {
void TeamRankInfo::ApplyTeamRecord(int win, int lose, int draw, int successive) {
    winCount = win;
    loseCount = lose;
    drawCount = draw;
    winContinue = successive;
    int decided = win + lose;
    // 6 wins, 3 losses and a draw give 6 / 9 = 0.667. Without a decided game it is 0.
    winRate = decided < 1 ? 0 : float(win) / float(decided);
}

void TeamRankInfo::ApplyGameResult(int deltaScore) {
    // After three losses (-3) a win gives 1 and another loss -4. A draw resets it to 0.
    int streak = deltaScore > 0 ? std::max(winContinue, 0) + 1 : deltaScore < 0 ? std::min(winContinue, 0) - 1 : 0;
    ApplyTeamRecord(winCount + (deltaScore > 0), loseCount + (deltaScore < 0), drawCount + (deltaScore == 0), streak);
}

void TeamRankInfo::ApplyTeamRanking(const TeamRankInfo& topRankTeam, int rank) {
    prevRanking = ranking;
    ranking = rank;
    ApplyGameBehind(topRankTeam);
}

void TeamRankInfo::ApplyGameBehind(const TeamRankInfo& topRankTeam) {
    // A leader at 10-4 and a team at 8-6 give (2 + 2) * 0.5 = 2.
    gameBehind = float(topRankTeam.winCount - winCount + loseCount - topRankTeam.loseCount) * 0.5f;
}

Shared<TeamRankInfo> TeamRanking::Find(int teamID) const {
    auto team = std::ranges::find(teamRanks, teamID, [](auto& rank) { return rank->teamID; });
    return team == teamRanks.end() ? nullptr : *team;
}

void TeamRanking::Sort() {
    std::ranges::sort(teamRanks, {}, [](auto& team) {
        // Negated fields sort from high to low. The team's ID comes last, so the order is
        // definite.
        return std::tuple(-team->winRate, -team->winCount, team->loseCount, team->sortID, -team->teamID);
    });
}

bool TeamRanking::ApplyUniqueRank() {
    Sort();
    for (int rank = 0; auto& team : teamRanks) team->ApplyTeamRanking(*teamRanks[0], ++rank);
    return !teamRanks.empty();
}

bool TeamRanking::ApplyRanking() {
    if (teamRanks.empty()) return false;
    Sort();
    int played = 0, rank = 0;
    std::pair<int, int> record(-1, -1);
    for (auto& team : teamRanks) {
        if (!team->gameCount()) {
            // Teams without a game don't count in played, so they push nobody down.
            team->ApplyTeamRanking(*teamRanks[0], 1);
            continue;
        }
        ++played;
        std::pair own(team->winCount, team->loseCount);
        // Draws aren't compared: 5-3 with two draws shares a place with 5-3.
        if (own != record) rank = played;
        record = own;
        team->ApplyTeamRanking(*teamRanks[0], rank);
    }
    return true;
}
}  // namespace MyClub::Season
