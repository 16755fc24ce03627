#pragma once
#include "runtime/base/Enum.h"

namespace Today {
ENUM(SeasonStatus, None, Waiting, Start, End)
// What the day is good for: guessing who wins, watching, the results.
ENUM(LiveMatchStatus, None, Predictable, MatchProgress, Settlement, RestDay)
// The week of the league.
ENUM(Date, TUE, WED, THU, FRI, SAT, SUN, MON, total)
constexpr Date ConvertDayofWeek(int dayOfWeek) {  // 0 is Sunday
    return dayOfWeek < 0 || dayOfWeek > 6 ? Date::total : Date((dayOfWeek + 5) % 7);
}
ENUM(MatchProgressStatus, None, Rain, FineDust)
ENUM(GameStatus, None, BeforeTheGame, DuringTheGame, MatchEnd, GameCancel, Suspended)
}  // namespace Today
