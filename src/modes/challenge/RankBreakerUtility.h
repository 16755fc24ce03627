#pragma once
#include <string>

namespace Challenge {
// How good a ranker is, in the few words that the lobby has room for.
std::string GetRankerRankSubString(int rankType, int rankValue);
}  // namespace Challenge
