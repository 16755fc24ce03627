#pragma once
#include "facts/challenge/RankBreaker.h"

namespace Challenge {
// Week 5 of a challenge that is made up, for the gallery and tests: the manager's own, on that day. The player, who is
// account 1, is the seventh of Friday's challengers.
RankBreaker& MakeUpWeek(WeekDay today);
}  // namespace Challenge
