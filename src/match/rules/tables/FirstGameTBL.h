#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(FirstGameData, COMFORTABLE_LEAD, PITCH_DOWN_THE_MIDDLE, PITCH_SPEED, SWING_IN_TIME, PITCHER_STUFF, IN_TIME,
     RIVAL_MISSES, SECOND_GAMES_LEAD, SWING_IN_TIME_AHEAD, WATCHING_SPEED, SKIPPING_SPEED, Max)

// How the computer pitches to a newcomer, until his side has a comfortable lead in his first games, what a swing in
// time is worth to him after that, and how often its batters swing and miss while he leads: in place of rows of
// AIPitcherPlay, AIBatterPlay and GameSpeed. And how fast the half goes by that the computer plays for him.
class FirstGameTBL : public DefineTable<FirstGameTBL, FirstGameData, float> {};
