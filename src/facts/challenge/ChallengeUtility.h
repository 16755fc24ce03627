#pragma once
#include <string>

#include "facts/challenge/Season.h"

namespace Challenge {
// How good a ranker is; the second in the few words that the lobby has room for.
std::string GetRankerRankString(int rankType, int rankValue);
std::string GetRankerRankSubString(int rankType, int rankValue);

int GetWeekDayFullNameID(WeekDay weekDay);   // a text: "Thursday"; 0 for none
int GetWeekDayShortNameID(WeekDay weekDay);  // "Thu"

bool IsRanker(int accountID);  // his name carries a mark
}  // namespace Challenge
