#pragma once
#include <set>

#include "protocol/packets/ProfilePackets.h"
#include "service/championship/Cup.h"

// The one official championship of each week that is for 32 clubs, in groups. It begins soon after the first player has
// joined. In a week in which nobody does, neighbours play it alone (QuietCup.h).
namespace Service::Cups::GrandCup {
std::optional<Cup> OfThisWeek(Store& store);  // to join, or to see how far it is; none when it's over
std::set<int> WeeksWithPlayers(Store& store);

constexpr int upTo32 = 5;
struct Champion {
    int64_t account = 0;
    std::string name;
    int playerTypeTID = 0;
    int64_t ended = 0;
    int officialID = 0, entryTID = 0;
};
std::vector<Champion> WithoutPlayers(Store& store);  // of the last months, the newest first
// How far a neighbour came when they played it alone the last time, for his profile.
std::optional<Net::A_ACCOUNT_GAMEINFO::Championship> LastOf(Store& store, int neighbour);
}  // namespace Service::Cups::GrandCup
