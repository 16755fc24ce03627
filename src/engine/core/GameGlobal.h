#pragma once
#include "engine/field/HitDistances.h"

// What holds for every match.
namespace GameGlobal {
// From the decision to the bat's meeting the ball, in seconds
float swingHitTiming();
inline constexpr float buntHitTiming = 0.17f;

inline float timeScale = 1;  // of the match before it was paused

// The limits of ratings, from DefaultCommonTBL. Bonuses may lift one over the maximum.
int minStatusLimit();
int maxStatusLimit();
int overStatLimit();
int LimitStat(int stat);
float LimitStat(float stat);
}  // namespace GameGlobal
