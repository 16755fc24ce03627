#pragma once
#include "cards/PlayerBaseList.h"
#include "cardviews/select/SmallCardListBoxUI.h"

namespace MyClub::Utility {
PlayerList GetAuctionRegistable(const PlayerList& cards);  // of the kinds that the market takes
SmallCardListBoxUI::Obstacle WhatForbidsToSell(const PlayerBase& card);

bool IsInterest(int cardTID);
// The star of a listing: takes a card to the favourites, or off them, if the player is sure.
void OnInterestCheck(const Shared<PlayerBase>& card);
}  // namespace MyClub::Utility
