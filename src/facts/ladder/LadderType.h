#pragma once
#include "runtime/base/Enum.h"

namespace MyClub {
// The two ladders on which clubs of players meet, as packets name them.
ENUM(LadderType, Action = 3, Highlight)

// What clubs are ranked by each week: points, games won in a row, home runs, batters struck out.
ENUM(LadderRankType, Point = 1, Successive, Homerun, StrikeOut)
}  // namespace MyClub
