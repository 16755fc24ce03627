#pragma once
#include <functional>
#include <optional>

#include "service/duel/Squad.h"
#include "service/server/Server.h"

// Neighbours for who would be alone otherwise. One of them takes the other seat of a match, and the player's own game
// plays for him, with his club.
namespace Service::Duel::Company {
// Long enough that two people find each other first.
double SecondsAlone();

// Ends the first search that has found nobody until its `isAloneAt`. None when nobody has waited so long.
template <class Search>
std::optional<Search> TakeLonely(std::vector<Search>& searches, double seconds) {
    auto lonely = std::ranges::find_if(searches, [=](const Search& search) { return seconds > search.isAloneAt; });
    if (lonely == searches.end()) return {};
    Search taken = std::move(*lonely);
    searches.erase(lonely);
    return taken;
}

// One who has time, if possible one who is online: rather one who is near, as `distance` has it. 0 when all are busy.
int FindFor(Session& player, const std::function<int(int neighbour)>& distance);

// Whether he has had enough of a match that he is losing late, asked between two half innings.
bool LosesHeart(int runsBehind);
}  // namespace Service::Duel::Company
