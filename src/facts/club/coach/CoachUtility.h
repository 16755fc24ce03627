#pragma once
#include <span>

namespace Match {
class xPlayerData;
}

namespace MyClub::Utility {
// Adds his bonuses to the players of a match. Whether his contract runs is for the caller to know.
void OnActiveHeadCoach(int headCoachTID, std::span<Match::xPlayerData> players);
}  // namespace MyClub::Utility
