/*
 * Sums up the experience of the levels while rows are loaded, then finds a level by comparing a
 * total with those sums.
 */
#include "account/UserLevelTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(UserLevelTBL)

Row<UserLevelData> UserLevelTBL::GetData(int64_t exp) {
    // The comparison is strict: if level 1 takes 100, a total of 99 is level 1 and 100 is already
    // level 2.
    for (auto& row : GetDatas())
        if (row.accExp > exp) return &row;
    // A total beyond the last sum stays at the last level; an empty table gives no row.
    return GetDataByLevel(maxLevel());
}

int UserLevelTBL::GetLevel(int64_t exp) {
    auto row = GetData(exp);
    return std::min(row ? row->level : 1, maxLevel());
}

Row<UserLevelData> UserLevelTBL::GetDataByLevel(int level) {
    auto rows = GetDatas();
    auto found = std::ranges::find(rows, level, &UserLevelData::level);
    return found == rows.end() ? nullptr : &*found;
}

void UserLevelTBL::AddData(const UserLevelData& row) {
    // A running sum, so rows have to arrive from the lowest level up.
    row.accExp = sum += row.exp;
    mMaxLevel = std::max(mMaxLevel, row.level);
}

void UserLevelTBL::Destroy() {
    TableRows::Destroy();
    mMaxLevel = 0;
    // Otherwise a reload would go on counting from the old total.
    sum = 0;
}
