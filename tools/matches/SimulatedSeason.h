#pragma once
#include <optional>
#include <string>

namespace MyClub::Season {
class ScheduleManager;
}

// A season before its first round, without a service. So many have gone before.
MyClub::Season::ScheduleManager& OpenSeason(int level, int ownTeam, int seasonsBefore, bool isNewClub);

// A pennant race of that level, all of it simulated, in one line of JSON: what a fan would ask about it. The club of
// the seed is the player's. It plays like the computer's clubs; or as a new club, with the cards that it is founded
// with and so many points on top of each rating, and then for the title too.
std::string SimulateSeason(uint64_t seed, int level, std::optional<int> newClub);
