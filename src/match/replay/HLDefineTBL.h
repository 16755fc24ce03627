#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(HLDefineType, RECORD_OFFSET, INNING_PLAY_POINT, CLIP_DISPLAY_MAX, SIMUL_RESULT_VIEW_TIME, SIMUL_PLAY_SPEED,
     SIMUL_PLAY_SPEED_X2, SIMUL_PLAY_SPEED_X4, REPLAY_SPEED, SIMUL_2_REPLAY_TIME, REPLAY_INTRO_TIME,
     USE_RANDOM_BALLCOUNT, Max)

// The speeds and times of auto play and of highlights.
class HLDefineTBL : public DefineTable<HLDefineTBL, HLDefineType, float> {};
