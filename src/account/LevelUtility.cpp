/*
 * Finds the one table row in which a total of experience lies and derives level and progress from
 * it.
 */
#include "account/LevelUtility.h"

namespace Manage {
int Utility::GetCurrLevel(int64_t accExp) {
    auto level = UserLevelTBL::GetData(accExp);
    return level ? level->level : 0;
}

int64_t Utility::GetCurrLevelExp(int64_t accExp, Row<UserLevelData>& level) {
    level = UserLevelTBL::GetData(accExp);
    // With levels of 100 and 200, a total of 150 lies in level 2, whose accExp is 300: 150 + 200 -
    // 300 = 50.
    return level ? accExp + level->exp - level->accExp : 0;
}

float Utility::GetCurrLevelExpRate(int64_t accExp) {
    Row<UserLevelData> level;
    int64_t gained = GetCurrLevelExp(accExp, level);
    if (!level) return 0;
    // Comes before the division, as a total beyond the last sum would give more than 1.
    if (level->level == UserLevelTBL::maxLevel()) return 1;
    return gained > 0 && level->exp > 0 ? float(gained) / float(level->exp) : 0;
}
}  // namespace Manage
