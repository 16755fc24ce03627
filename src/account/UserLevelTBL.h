#pragma once
#include "foundation/tables/Table.h"

struct UserLevelData {
    int level = 0;
    int64_t exp = 0;             // from this level to the next
    mutable int64_t accExp = 0;  // from the first level to the next; the table sums it up
    int giftItemID = 0, giftItemValue = 0;
    int getMCPoint = 0, getLMPoint = 0, getPMPoint = 0;  // mastery points, of the pages Club, League and Roleplaying

    COLUMNS(level, exp, giftItemID, giftItemValue, getMCPoint, getLMPoint, getPMPoint)
};

// How much experience makes a level.
class UserLevelTBL : public ListTable<UserLevelTBL, UserLevelData> {
public:
    static Row<UserLevelData> GetData(int64_t exp);
    static int GetLevel(int64_t exp);
    static Row<UserLevelData> GetDataByLevel(int level);
    static int maxLevel() { return Inst().mMaxLevel; }

    void Destroy() override;

protected:
    void AddData(const UserLevelData& row) override;

private:
    int mMaxLevel = 0;
    int64_t sum = 0;
};
