#pragma once
#include "foundation/tables/Table.h"

struct DefinePartsItemData {
    int TID = 0;
    std::string name;
    int type = 0;  // the part of the player's model
    int race = 0;
    std::string resource;

    COLUMNS(TID, name, type, race, resource)
};

class DefinePartsItemTBL : public KeyedTable<DefinePartsItemTBL, DefinePartsItemData, &DefinePartsItemData::TID> {
public:
    DefinePartsItemTBL() : KeyedTable("DefinePatsItem") {}
};
