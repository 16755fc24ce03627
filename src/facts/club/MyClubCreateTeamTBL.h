#pragma once
#include "foundation/tables/Table.h"

struct MyClubCreateTeamData {
    int TID = 0;  // the team whose lineup the club begins with
    int teamGroupTID = 0;
    int sortingOrder = 0;
    int itemTID = 0;  // the league's gift to the new club
    int64_t itemCount = 0;
    int isUse = 0;    // it is offered
    int isStart = 0;  // the choice begins with it

    COLUMNS(TID, teamGroupTID, sortingOrder, itemTID, itemCount, isUse, isStart)
};

// The teams that a club can be founded as.
class MyClubCreateTeamTBL : public KeyedTable<MyClubCreateTeamTBL, MyClubCreateTeamData, &MyClubCreateTeamData::TID> {
public:
    static std::span<const Data> GetList() { return GetDatas(); }
};
