#pragma once
#include "account/UserLevelTBL.h"

// How far an account has come, by all the experience it ever gained.
namespace Manage::Utility {
int GetCurrLevel(int64_t accExp);
int64_t GetCurrLevelExp(int64_t accExp, Row<UserLevelData>& level);  // since that level began
float GetCurrLevelExpRate(int64_t accExp);                           // of the way to the next; 1 at the last
}  // namespace Manage::Utility
