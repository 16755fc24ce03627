#pragma once
#include "service/market/Lots.h"
#include "service/neighbours/Purses.h"

// The neighbours' part in the market: who of them sells and who buys, as far as his gold goes.
namespace Service::Market {
// What neighbours who have the gold bid for a card that a player has put up. A fixed price is paid by the first who
// finds it fair.
std::vector<Lot::Bid> BidsFor(const Listing& listing, Neighbours::Purses& purses);
}  // namespace Service::Market
