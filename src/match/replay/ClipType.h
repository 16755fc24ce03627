#pragma once
#include "runtime/base/Enum.h"

// What kind of play a clip shows.
ENUM(ClipType, None, hit1, hit2, hit3, hr, hr2, hr3, hr4, bunt_hit1, bunt_hit2, bunt_hit3, bunt_hr, infield_ground_out,
     inField_fly_out, inField_fly_error, outField_ground_out, outField_fly_out, outField_fly_error, hold_out, sac_hit,
     sac_fly, double_play, triple_play, tagup_1to2, tagup_2to3, tagup_3toH, hold_1b, hold_2b, hold_3b, foul, miss_swing,
     strike, ball, wildpitch, so, bb, hbp, ibb, steal_1to2, steal_2to3, steal_3toH, steal_out, out_on_base,
     change_pitch, change_batter, change_defender, change_runner, celebrate_pitch, celebrate_batter, celebrate_defender,
     celebrate_runner, match_end, total)
