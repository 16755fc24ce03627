#pragma once
#include <vector>

#include "cards/PlayerPosition.h"

namespace MyClub::Season {
struct AllStarPlayer {
    int cardUID = 0;  // of the player's cards; 0 for a new one of that design
    int cardTID = 0;
    int playerTID = 0;
    int teamTID = 0;
    PlayerPosition position{};
    int lineup = 0;  // his place in the order, or among the pitchers
};

struct AllStarTeam {
    int teamID = 0;
    std::vector<AllStarPlayer> players;
};
}  // namespace MyClub::Season
