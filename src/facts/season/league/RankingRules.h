#pragma once
#include <vector>

#include "runtime/object/Shared.h"

namespace MyClub::Season {
constexpr int lastToGoOn = 5;  // the last place that reaches the post-season

// Where a team stands.
class TeamRankInfo {
public:
    TeamRankInfo(int teamID, int sortID) : teamID(teamID), sortID(sortID) {}

    void ApplyTeamRecord(int win, int lose, int draw, int successive);
    void ApplyGameResult(int deltaScore);
    void ApplyTeamRanking(const TeamRankInfo& topRankTeam, int rank);
    void ApplyGameBehind(const TeamRankInfo& topRankTeam);
    int gameCount() const { return winCount + loseCount + drawCount; }

    int teamID;
    int sortID;  // 0 for the player's team: the first among equals
    int winCount = 0, loseCount = 0, drawCount = 0;
    int winContinue = 0;  // negative for games lost in a row
    float winRate = 0;    // draws don't count
    int ranking = 1, prevRanking = 0;
    float gameBehind = 0;
};

// Teams in the order of their records. They belong to the season.
class TeamRanking {
public:
    void Add(Shared<TeamRankInfo> team) { teamRanks.push_back(std::move(team)); }
    Shared<TeamRankInfo> Find(int teamID) const;  // none when it isn't among them
    // Equal records share a place: 1, 2, 2, 4. Who hasn't played yet is first.
    bool ApplyRanking();
    bool ApplyUniqueRank();  // no two share a place

    std::vector<Shared<TeamRankInfo>> teamRanks;

private:
    void Sort();
};
}  // namespace MyClub::Season
