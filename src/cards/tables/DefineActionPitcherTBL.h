#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefineActionPitcherType, nont, release, total)

struct DefineActionPitcherData {
    int TID = 0;
    DefineActionPitcherType type = DefineActionPitcherType::total;
    int release_offset = 0;
    std::string desc;

    COLUMNS(TID, type, release_offset, desc)
};

// What a tendency changes on the mound.
class DefineActionPitcherTBL
    : public KeyedTable<DefineActionPitcherTBL, DefineActionPitcherData, &DefineActionPitcherData::TID> {};
