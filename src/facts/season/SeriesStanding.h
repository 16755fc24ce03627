#pragma once
#include <string>

namespace Net {
struct MyClubBriefSeasonInfo;
}

namespace MyClub::Utility {
// How the player's series stands; until his season is loaded, which of its games is next.
std::string GetSeriesStanding(int seriesType, int round);

constexpr int championsPlace = 1;
std::string GetLastPlace(const Net::MyClubBriefSeasonInfo& season);  // between two seasons; empty before the first
}  // namespace MyClub::Utility
