#pragma once
#include "service/club/Cards.h"

namespace Service::Neighbours {
// The club of an invented person: whole, and the same whenever it is asked for. Nothing of it is stored.
struct Club {
    int teamTID = 0;
    std::vector<Cards::Owned> lineup;  // 25 cards with UIDs that no player's card has
};
const Club& ClubOf(int account);  // refused for everybody else
}  // namespace Service::Neighbours
