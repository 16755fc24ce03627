#pragma once
#include "runtime/base/Enum.h"

namespace Today {
ENUM(SeasonStatus, None, Wating, Start, End)
// What the day is good for: guessing who wins, watching, the results.
ENUM(LiveMatchStatus, None, Predictable, MatchProgress, Settlement, RestDay)
ENUM(GameStatus, None, BeforeTheGame, DuringTheGame, MatchEnd, GameCancel, Suspended)
}  // namespace Today
