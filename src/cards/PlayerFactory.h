#pragma once
#include <span>

#include "cards/PlayerBase.h"

namespace MyClub {
struct Attribute;
}

// Makes cards of their designs. None for a design that the game doesn't have, or has only in part.
namespace PlayerFactory {
Shared<PlayerBase> BuildNewCard(int cardUID, int cardTID);
Shared<PlayerBase> BuildNewCard(int cardTID);  // one that nobody owns
Shared<PlayerBase> BuildNewCard(int cardTID, PlayerPosition position, int slotIndex);

// A new card of the player's club, in its inventory. None when the club has a card of that UID.
Shared<PlayerBase> BuildMyClubCard(int cardUID, int cardTID, std::span<const MyClub::Attribute> attributes);
Shared<PlayerBase> BuildMyClubCard(int cardUID, int cardTID, int cardExp, int trainingCount, const StatUnit& addStat,
                                   std::span<const MyClub::Attribute> attributes);
}  // namespace PlayerFactory
