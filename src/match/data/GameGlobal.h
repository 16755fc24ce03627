#pragma once
#include <string>

// What holds for every match, and for this machine.
namespace GameGlobal {
// The limits of ratings, from DefaultCommonTBL. Bonuses may lift one over the maximum.
int minStatusLimit();
int maxStatusLimit();
int overStatLimit();
int LimitStat(int stat);

std::string GetDeviceID();  // the platform's number of the player who is signed in
// A step of a new player, noted once on each machine.
void AttributionEvent(const std::string& name);
}  // namespace GameGlobal
