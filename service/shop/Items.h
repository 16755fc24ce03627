#pragma once
#include "cards/items/ItemTBL.h"
#include "protocol/packets/SharedBlocks.h"
#include "service/server/Session.h"

// The items that players own.
namespace Service::Items {
struct Owned {
    int uid = 0, tid = 0, count = 0;
    int expireSec = 0;  // 0: it doesn't run out
    int effectTID = 0;
};

// For the answer: what was added, since the game adds it to what it has.
Owned Add(Session& player, const ItemData& item, int count, int expireSec = 0);
std::vector<Owned> All(Session& player);
// Refused for one that he hasn't, or hasn't so many of. Gives the item as it is afterwards.
Owned Use(Session& player, int uid, int count);
Owned Find(Session& player, int uid);
Owned StartClock(Session& player, int uid);  // of one whose count is its hours, unless it runs already
}  // namespace Service::Items
