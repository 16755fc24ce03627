#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(FirstGameData, PITCH_DOWN_THE_MIDDLE, PITCH_SPEED, SWING_IN_TIME, PITCHER_STUFF, IN_TIME, SECOND_GAMES_LEAD,
     SWING_IN_TIME_AHEAD, SKIPPING_SPEED, Max)

// How the computer pitches to a newcomer in his first game, and in the next one until his side has that lead, and what
// a swing in time is worth to him after that: in place of rows of AIPitcherPlay and GameSpeed. And how fast a half goes
// by that the computer plays for him.
class FirstGameTBL : public DefineTable<FirstGameTBL, FirstGameData, float> {};
