#pragma once
#include <span>

#include "cards/PlayerBase.h"
#include "cards/StatUnit.h"

namespace MyClub {
struct Attribute;

// A new card of the player's club, in its inventory. None when the club has a card of that UID.
Shared<PlayerBase> BuildMyClubCard(int cardUID, int cardTID, std::span<const Attribute> attributes);
Shared<PlayerBase> BuildMyClubCard(int cardUID, int cardTID, int cardExp, int trainingCount, const StatUnit& addStat,
                                   std::span<const Attribute> attributes);
}  // namespace MyClub
