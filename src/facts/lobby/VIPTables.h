#pragma once
#include "foundation/tables/Table.h"

struct UserVIPData {
    int _TID = 0;
    int GroupTID = 0;
    int vipEffectTID = 0;
    int retentionDay = 0;
    int rewardItemTID = 0, rewardItemCount = 0;  // at once
    int chargeTID = 0;                           // the link to its goods
    int nameStringID = 0, descStringID = 0;
    bool isBuy = false;  // shown to who has none

    COLUMNS(_TID, GroupTID, vipEffectTID, retentionDay, rewardItemTID, rewardItemCount, chargeTID, nameStringID,
            descStringID, IfOne(isBuy))
};

// The passes there are.
class UserVIPTBL : public KeyedTable<UserVIPTBL, UserVIPData, &UserVIPData::_TID> {
public:
    static int buyTID();  // the one for sale, 0 when there is none
};

struct UserVIPEffectData {
    int TID = 0;  // the pass
    int day = 0;  // from 1
    int itemTID = 0, itemCount = 0;

    COLUMNS(TID, day, itemTID, itemCount)
};

// What they give day by day.
class UserVIPEffectTBL : public GroupTable<UserVIPEffectTBL, UserVIPEffectData, &UserVIPEffectData::TID> {
public:
    static Row<UserVIPEffectData> GetData(int vipTID, int day);
};
