#pragma once
#include "cards/PlayerBase.h"

// Cards that have just come to the player.
namespace Net::GProtocol {
void Welcome(PlayerBase& card, int conditionTID, int enhanceCount, bool isTradeable);
void CountNewCards(size_t count);  // on top of those he hasn't looked at yet
}  // namespace Net::GProtocol
