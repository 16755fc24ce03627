#pragma once
#include "service/market/Listings.h"
#include "service/social/Mail.h"

// What a player bids for and buys. A bid is sealed, and there is one for each listing. Its gold is paid with it, and
// comes back when another wins.
namespace Service::Market {
Listing OnSale(Session& player, int64_t tradeNo);  // refused for one that isn't any more, with the reason
bool HasBid(Session& player, int64_t tradeNo);
int MostBids();
int BidsLeft(Session& player);
// The card itself, in a letter to the player.
void HandOver(Session& player, const Listing& listing, Mail::From from);
bool isTooMuch(int64_t price);  // for the keypad on which players enter prices
}  // namespace Service::Market
