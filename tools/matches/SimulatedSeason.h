#pragma once
#include <string>

namespace MyClub::Season {
class ScheduleManager;
}

// A season before its first round, without a service.
MyClub::Season::ScheduleManager& OpenSeason(int level, int ownTeam, bool isNewClub);

// A pennant race of that level, all of it simulated, in one line of JSON: what a fan would ask about it. The club of
// the seed is the player's; it plays with the cards that it is founded with, or like the computer's clubs.
std::string SimulateSeason(uint64_t seed, int level, bool isNewClub);
