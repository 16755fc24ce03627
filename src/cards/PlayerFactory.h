#pragma once
#include "cards/PlayerBase.h"

// Makes cards of their designs. None for a design that the game doesn't have, or has only in part.
namespace PlayerFactory {
Shared<PlayerBase> BuildNewCard(int cardUID, int cardTID);
Shared<PlayerBase> BuildNewCard(int cardTID);  // one that nobody owns
Shared<PlayerBase> BuildNewCard(int cardTID, PlayerPosition position, int slotIndex);
}  // namespace PlayerFactory
