#pragma once
#include "runtime/base/Enum.h"

namespace MyClub {
// The two ladders on which clubs of players meet, as packets name them.
ENUM(VersusType, Action = 3, Highlight)
}  // namespace MyClub
