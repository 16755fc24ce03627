#pragma once
#include "cards/PlayerBaseList.h"

namespace MyClub::Utility {
PlayerList GetAuctionRegistable(const PlayerList& cards);  // that he may sell

bool IsInterest(int cardTID);
// The star of a listing: takes a card to the favourites, or off them, if the player is sure.
void OnInterestCheck(const Shared<PlayerBase>& card);
}  // namespace MyClub::Utility
