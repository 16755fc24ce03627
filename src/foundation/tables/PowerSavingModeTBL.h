#pragma once
#include "foundation/tables/Table.h"

struct PowerSavingModeData {
    int TID = 0;
    int seconds = 0;
    bool isUsing = false;

    COLUMNS(TID, seconds, isUsing)
};

// The times without a touch after which the game may save power.
class PowerSavingModeTBL
    : public KeyedTable<PowerSavingModeTBL, PowerSavingModeData, &PowerSavingModeData::TID, Repeats::Allowed> {
public:
    PowerSavingModeTBL() : KeyedTable("PowerSavingmode") {}

    static int GetSec(int TID) {
        auto row = GetData(TID);
        return row ? row->seconds : 0;
    }
};
