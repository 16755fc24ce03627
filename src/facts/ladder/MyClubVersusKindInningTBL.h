#pragma once
#include "foundation/tables/Table.h"

struct MyClubVersusKindInningData {
    int tID = 0;
    int type = 0;    // MyClub::LadderType
    int inning = 0;  // how many are played; 0 is the tie-break
    bool isOn = false;
    int stringID = 0;

    COLUMNS(tID, type, inning, isOn, stringID)
};

// How long the matches of a ladder may be. The lobby ticks the second of those that it offers.
class MyClubVersusKindInningTBL
    : public KeyedTable<MyClubVersusKindInningTBL, MyClubVersusKindInningData, &MyClubVersusKindInningData::tID> {};
