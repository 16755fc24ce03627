/*
 * Lists the classes of cards with their names, groups and colours; GetClassList gives a view of
 * the table's rows, not a copy.
 */
#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefineClassData {
    int tID = 0;
    std::string name;
    int cardGroupTID = 0;
    int colorID = 0;

    COLUMNS(tID, name, cardGroupTID, colorID)
};

class PlayerDefineClassTBL
    : public KeyedTable<PlayerDefineClassTBL, PlayerDefineClassData, &PlayerDefineClassData::tID> {
public:
    static std::span<const Data> GetClassList() { return GetDatas(); }
};
