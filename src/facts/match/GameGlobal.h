#pragma once
#include <string>

#include "engine/field/HitDistances.h"

// What holds for every match, and for this machine.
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

std::string GetDeviceID();  // the platform's number of the player who is signed in
// A step of a new player, noted once on each machine.
void AttributionEvent(const std::string& name);
void AttributionEvent_Buy(const std::string& name, const std::string& itemName, int price);  // noted every time
}  // namespace GameGlobal
