#pragma once
#include "service/championship/Cup.h"

// The one official championship of each week that is for 32 clubs, in groups. It begins soon after the first player has
// joined. In a week in which nobody does, neighbours play it alone: who won follows from the week.
namespace Service::Cups::GrandCup {
std::optional<Cup> OfThisWeek(Store& store);  // to join, or to see how far it is; none when it's over
void OnJoined(Cup& cup, int64_t when);        // by a player

constexpr int upTo32 = 5;
struct Champion {
    int64_t account = 0;
    std::string name;
    int playerTypeTID = 0;
    int64_t ended = 0;
    int officialID = 0, entryTID = 0;
};
std::vector<Champion> WithoutPlayers(Store& store);  // of the last months, the newest first
}  // namespace Service::Cups::GrandCup
