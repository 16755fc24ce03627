#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefineActionValueType, _const, _percent, total)
ENUM(DefineActionBatterType, nont, hitpos, swingTiming, total)

// Adds to a value, or a share of it, where the value lies between min and max.
struct DefineActionBatterValue {
    float min = 0, max = 0;
    DefineActionValueType type{};
    float value = 0;

    COLUMNS(min, max, type, value)
};

struct DefineActionBatterData {
    int TID = 0;
    DefineActionBatterType type = DefineActionBatterType::total;
    bool IsBunt = false;
    DefineActionBatterValue lh, lr;  // where the ball goes
    DefineActionBatterValue force;   // and how hard, whatever it was
    DefineActionBatterValue timing;
    std::string desc;

    COLUMNS(TID, type, IfOne(IsBunt), lh, lr, force.type, force.value, timing, desc)
};

// What a tendency changes at the plate.
class DefineActionBatterTBL
    : public KeyedTable<DefineActionBatterTBL, DefineActionBatterData, &DefineActionBatterData::TID> {};
