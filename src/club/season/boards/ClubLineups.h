#pragma once
#include <vector>

namespace MyClub::Season {
class Team;

std::vector<int> DecksOf(const Team& team);

// To look at: the player's own with its head coach, any other as a scout sees it.
void ShowLineup(const Team& team);
}  // namespace MyClub::Season
