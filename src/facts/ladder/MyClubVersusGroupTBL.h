#pragma once
#include "foundation/tables/Table.h"

struct MyClubVersusGroupData {
    int tid = 0;
    int stringID = 0;
    std::string icon;  // in the atlas MyClub
    int descTID = 0;

    COLUMNS(tid, Skip(1), stringID, icon, descTID)
};

// The grades of the ladders.
class MyClubVersusGroupTBL
    : public KeyedTable<MyClubVersusGroupTBL, MyClubVersusGroupData, &MyClubVersusGroupData::tid> {};
