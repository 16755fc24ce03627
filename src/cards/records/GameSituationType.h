#pragma once
#include "runtime/base/Enum.h"

namespace Match {
// What came of a turn at bat, or of a play between two. ROE: the batter reached base on an error.
ENUM(GameSituationType, HIT, HIT_2B, HIT_3B, HR, BB, HBP, SF, SAC, E, SB, CS, OOB, PKO, SO, GO, AO, GDP, TP, CHANGE_IN,
     CHANGE_OUT, WILD_PITCH, ROE, Max)
}  // namespace Match
