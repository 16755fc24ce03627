/*
 * Keeps the name and icon of each team deck grade, looked up by TID.
 */
#pragma once
#include "foundation/tables/Table.h"

struct TeamDeckGradeTBLData {
    int TID = 0;
    std::string gradeName, iconName;

    COLUMNS(TID, gradeName, iconName)
};

class TeamDeckGradeTBL : public KeyedTable<TeamDeckGradeTBL, TeamDeckGradeTBLData, &TeamDeckGradeTBLData::TID> {};
