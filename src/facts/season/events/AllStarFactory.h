#pragma once
#include <optional>

#include "facts/season/events/AllStarTeam.h"

namespace Match {
class DataManager;
}

namespace MyClub::Season {
class TeamManager;

// Picks the best of each division for the all-star game, by the season so far.
class AllStarFactory {
public:
    // Both sides: the first is away, the second at home. None when a division lacks players.
    static std::vector<AllStarTeam> BuildTeams(const TeamManager& teamMgr);
    static std::optional<AllStarTeam> BuildTeam(const TeamManager& teamMgr, int sideTID);

    bool Apply(const TeamManager& teamMgr, Match::DataManager& dataMgr, int gameNo);  // into the match

    std::vector<AllStarTeam> teams;
    int userTeamTID = 0;  // the side of the player's division
};
}  // namespace MyClub::Season
