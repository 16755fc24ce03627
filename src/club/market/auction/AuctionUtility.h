#pragma once
#include "cards/PlayerBaseList.h"

namespace MyClub::Utility {
PlayerList GetAuctionRegistable(const PlayerList& cards);  // of a kind that is traded, and not locked

bool IsInterest(int cardTID);
// The star of a listing: takes a card to the favourites, or off them, if the player is sure.
void OnInterestCheck(const Shared<PlayerBase>& card);

// Dates as whole numbers: 20200131. A number that isn't one gives 0, and no weeks.
void GetYYMMDDFromDate(int date, int& year, int& month, int& day);
std::vector<int> GetPreviousWeekFromStatDates(int startDate, int count);  // 7, 14 … days before it
std::vector<int> GetNextWeekFromStatDates(int startDate, int count);      // 7, 14 … days after it
}  // namespace MyClub::Utility
