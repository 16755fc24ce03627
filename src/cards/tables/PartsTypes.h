#pragma once
#include "runtime/base/Enum.h"

// The kinds of things that a player's model is made of. L and R name the hand or leg that wears it.
ENUM(partsType, face, glass, body, pants, underShirtHalfL, underShirtHalfR, beard, hair, neckless, spike, armL, armR,
     handL, handR, b_helmet = 100, b_batL, b_batR, b_armBandL, b_armBandR, b_elbowGuardL, b_elbowGuardR, b_footGuardL,
     b_footGuardR, b_batter_gloveL, b_batter_gloveR, r_runnerGloveL = 200, r_runnerGloveR, d_cap = 300,
     d_pitcher_gloveL, d_pitcher_gloveR, d_firstBase_gloveL, d_firstBase_gloveR, d_infield_gloveL, d_infield_gloveR,
     d_outfield_gloveL, d_outfield_gloveR, c_helmet = 400, c_body, c_footGuard, c_glove, total)

enum class bodyType { normal, fat, buff, total };
enum class raceType { none, asia, white, black, hispanic };
enum class armType { undershirt_long, none, undershirt_short, total };
enum class pantsType { normal, over_socks, old_style, total };
enum class helmetType { normal, both, faceGuard, total };
enum class capType { normal, snapback, total };
enum class pantsVar { off, left, right };  // over which foot guard
enum class helmetVar { left, right };
