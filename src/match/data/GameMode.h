#pragma once
#include "runtime/base/Enum.h"

namespace Match {
// Which part of the game a match belongs to.
ENUM(GameMode, None, QuickMatch, MyClub, League, Championship, Challenge, Tutorial, Today, Max, Editor)
}  // namespace Match
