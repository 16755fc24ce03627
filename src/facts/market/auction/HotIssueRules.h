#pragma once
#include "facts/market/auction/AuctionTables.h"
#include "runtime/base/Dates.h"
#include "runtime/base/Enum.h"

// The weeks that the auction looks back on: which they are and what each is talked of. Game and service both ask here.
namespace MyClub::HotIssue {
ENUM(Type, None, MostBid, HighPrice, MostTrade, MostFavorite, MostRegist)  // rows of MyClubAuctionHotIssueTypeTBL
constexpr int slots = 3;                                                   // rankings on a week's page
constexpr int oldestWeek = 4;                                              // weeks ago
constexpr int newestWeek = 1;

// Dates are numbers like 20200131 here.
int ToNumber(DateTime day);
DateTime ToDay(int date);
int StartOfWeek(DateTime day);                      // its Monday
int GetWeekAfter(int startDate, int weeks);         // before it, for less than 0
MyClubHotIssueScheduleData GetWeek(int startDate);  // as planned; else the rankings take their turns
}  // namespace MyClub::HotIssue
