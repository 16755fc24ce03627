#pragma once
#include "facts/challenge/Weeks.h"

namespace Challenge {
// Week 5 of a challenge that is made up, for the gallery and tests: the manager's own, on that day. The player, who is
// account 1, is the seventh of Friday's challengers.
Weeks& MakeUpWeek(WeekDay today);
}  // namespace Challenge
