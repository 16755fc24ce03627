#pragma once
#include "runtime/base/Enum.h"

namespace Challenge {
// The days of a season, which begins on a Thursday. The last one has no ranker.
ENUM(WeekDay, None, Thu, Fri, Sat, Sun, Mon, Tue, Wed)
constexpr int seasonPeriod = 6;  // in days: those that have one

ENUM(InviteState, None, Empty, Ready, Playing)  // of the season: over, about to begin, or running
ENUM(DayRewardType, None, Challenger, Clear, Ranker, Failed)

constexpr int gameStartInning = 1, gameEndInning = 12;
}  // namespace Challenge
