#pragma once
#include "foundation/tables/Table.h"

struct MyClubPlacementMatchTeamData {
    int order = 0;  // of the placement match, from 1
    int teamTID = 0;

    COLUMNS(order, teamTID)
};

// Whom a club can meet in each of its placement matches. Their players are those of a new club of that team.
class MyClubPlacementMatchTeamTBL : public GroupTable<MyClubPlacementMatchTeamTBL, MyClubPlacementMatchTeamData,
                                                      &MyClubPlacementMatchTeamData::order> {};
