#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

struct MyClubCreateTeamLineupData {
    int teamTID = 0;
    int cardKind = 0;
    int cardTID = 0;
    int lineupIndex = 0;
    PlayerPosition position{};

    COLUMNS(teamTID, cardKind, cardTID, lineupIndex, position)
};

// Whom a new club begins with.
class MyClubCreateTeamLineupTBL
    : public GroupTable<MyClubCreateTeamLineupTBL, MyClubCreateTeamLineupData, &MyClubCreateTeamLineupData::teamTID> {};
