#pragma once
#include "protocol/packets/SharedBlocks.h"
#include "service/server/Session.h"

// Emblems and lobby skins. One that lasts some hours begins to run out when it is first worn.
namespace Service::Looks {
enum class Kind { Emblem, Skin };

struct Owned {
    int tid = 0;
    bool isUsed = false, isPeriod = false;
    int hours = 0, remainSec = 0;
};

void DropExpired(Session& player, Kind kind);  // a badge tells him of it
std::vector<Owned> All(Session& player, Kind kind);
int Worn(Store& store, int64_t account, Kind kind);  // 0, which everybody has, when it ran out
// Refused for one he has already. 0 hours are for ever.
Net::EMBLEM_INFO Add(Session& player, Kind kind, int tid, int hours);
// Refused for one he hasn't.
Owned Wear(Session& player, Kind kind, int tid);

// Of the emblems that have to be earned before they can be bought. What is earned once stays so.
std::vector<int> EarnedEmblems(Session& player);
}  // namespace Service::Looks
