#pragma once
#include <cstdint>

class PlayerBase;

// What the game shows of prices, and the service holds to.
namespace MyClub::Utility {
int64_t GetAuctionRegistMinPrice(const PlayerBase* card);  // below which it can't be offered; 0 for no card
int64_t GetAuctionRegistCommission(int timeTID, int64_t price);
}  // namespace MyClub::Utility
