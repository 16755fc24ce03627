#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefineAbility, None, PlayerDetailStat, PositionStat, PitchStat, total)

struct DefineAbilityData {
    int TID = 0;
    DefineAbility type{};
    int detailType = 0;  // the rating or the pitch that gets better
    int value = 0;
    std::string desc;

    COLUMNS(TID, type, detailType, value, desc)
};

// What a tendency adds to a rating while it shows.
class DefineAbilityTBL : public KeyedTable<DefineAbilityTBL, DefineAbilityData, &DefineAbilityData::TID> {};
