#pragma once
#include <algorithm>
#include <string>
#include <vector>

#include "runtime/base/Enum.h"
#include "runtime/object/Shared.h"

class PlayerBase;

ENUM(FieldType, Away, Home)

namespace Match {
// A team as it enters a match: who plays it, what it wears, and who stands where. Its cards are copies, so that
// nothing of the match reaches the cards that people own.
class TeamInfo {
public:
    bool myTeam = false;  // the player's, on this machine
    int userCode = 0;     // its owner: an account, or a team of the computer. No two of a match are the same
    int userEmblemTID = 0;
    FieldType fieldType{};
    std::string teamName;
    int teamTID = 0, teamGroupTID = 0;
    std::vector<Shared<PlayerBase>> players;  // some places may be empty
    int starter = 0;                          // the place of the pitcher who begins
    int teamUniformTID = 0;
    int awayUniformTID = 0, homeUniformTID = 0;
};

// The two teams of a match.
class TeamManager {
public:
    void AddTeam(Shared<TeamInfo> team) {  // takes the place of one with its userCode
        std::erase_if(gameTeams, [&](auto& other) { return other->userCode == team->userCode; });
        gameTeams.push_back(std::move(team));
    }
    Shared<TeamInfo> GetTeam(FieldType side) const {
        auto found = std::ranges::find(gameTeams, side, [](auto& team) { return team->fieldType; });
        return found == gameTeams.end() ? nullptr : *found;
    }

    std::vector<Shared<TeamInfo>> gameTeams;
};
}  // namespace Match
