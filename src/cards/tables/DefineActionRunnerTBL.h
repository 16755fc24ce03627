#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefineActionRunnerType, nont, stealDelay, total)

struct DefineActionRunnerData {
    int TID = 0;
    DefineActionRunnerType type = DefineActionRunnerType::total;
    float stealDelay = 0;
    std::string desc;

    COLUMNS(TID, type, stealDelay, desc)
};

// What a tendency changes on the bases.
class DefineActionRunnerTBL
    : public KeyedTable<DefineActionRunnerTBL, DefineActionRunnerData, &DefineActionRunnerData::TID> {};
