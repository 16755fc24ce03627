#pragma once
#include <string>

namespace MyClub::Utility {
// How the player's series stands; until his season is loaded, which of its games is next.
std::string GetSeriesStanding(int seriesType, int round);
}  // namespace MyClub::Utility
