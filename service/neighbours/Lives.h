#pragma once
#include <vector>

#include "service/neighbours/NeighbourClubs.h"

// What the neighbours do, reckoned from who they are and from the date. Nothing of it is stored, every date costs the
// same, and the same date always gives the same answer. Moments are Unix time.
namespace Service::Neighbours {
bool IsOnline(int account, int64_t when);
std::vector<int> Online(int64_t when);        // somebody always is, and more of them in the evening
int64_t LastSeen(int account, int64_t when);  // when he left; `when` itself while he is online
int StrengthOf(int account, int64_t when);    // the overall of his club
float AimOf(int account, int week);           // about the same, found out at once; weeks count as in Diary.h
}  // namespace Service::Neighbours
