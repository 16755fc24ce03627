#pragma once
#include "cards/PlayerBase.h"
#include "protocol/packets/InventoryPackets.h"

// Cards and items that have just come to the player.
namespace Net::GProtocol {
Shared<PlayerBase> TakeCard(const NEW_CARD& from);        // into the club's inventory; none when it can't be there
Shared<PlayerBase> ShowMailedCard(const NEW_CARD& from);  // only to look at: it waits in a letter
void Welcome(PlayerBase& card, int conditionTID, int enhanceCount, bool isTradeable);
void CountNewCards(size_t count);  // on top of those he hasn't looked at yet
void CountNewItems(size_t count);
}  // namespace Net::GProtocol
