#pragma once
#include <string>

// What holds for every match, and for this machine.
namespace GameGlobal {
int LimitStat(int stat);  // a rating stays within the limits of DefaultCommonTBL

std::string GetDeviceID();  // the platform's number of the player who is signed in
// A step of a new player, noted once on each machine.
void AttributionEvent(const std::string& name);
}  // namespace GameGlobal
