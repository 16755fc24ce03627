/*
 * Lists the groups of cards, each with the number of the string for it.
 */
#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefineGroupData {
    int tID = 0;
    int groupStringID = 0;

    COLUMNS(tID, groupStringID)
};

class PlayerDefineGroupTBL
    : public KeyedTable<PlayerDefineGroupTBL, PlayerDefineGroupData, &PlayerDefineGroupData::tID> {};
