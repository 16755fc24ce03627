#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(TimeType, Random, Day, Sunset, Night, Max)

struct TimeSettingData {
    int TID = 0;
    int prob = 0;  // its weight when the time is drawn
    bool timeActive = false;
    int nameTID = 0;

    TimeType timeType() const { return TID >= 0 && TID < +TimeType::Max ? TimeType(TID) : TimeType::Max; }

    COLUMNS(TID, prob, IfOne(timeActive), nameTID)
};

// The times of day at which a match begins.
class TimeSettingTBL : public KeyedTable<TimeSettingTBL, TimeSettingData, &TimeSettingData::TID> {
public:
    static Row<Data> GetRadomData();
};
