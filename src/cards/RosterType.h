#pragma once
#include "runtime/base/Enum.h"

// The lists of a roster: cards at rest, cards that play, and those kept aside.
ENUM(RosterType, Inven, Lineup, Storage, Max)
