#pragma once
#include "foundation/tables/Table.h"

struct MyClubTeamResourceData {
    int TID = 0;  // the team's group
    std::string lobbyRescName;

    COLUMNS(TID, lobbyRescName)
};

// The picture of each club on its own menu.
class MyClubTeamResourceTBL
    : public KeyedTable<MyClubTeamResourceTBL, MyClubTeamResourceData, &MyClubTeamResourceData::TID> {};
