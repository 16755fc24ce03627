#pragma once
#include "facts/lobby/BusinessEventType.h"
#include "foundation/tables/Table.h"

namespace Service {
ENUM(Weekday, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday)

struct HotTimeData {
    Weekday day{};
    int from = 0, hours = 0;  // of that day
    BusinessEvent::Type type{};
    int rate = 1;

    COLUMNS(day, from, hours, type, rate)
};

// When each week a ladder pays more.
class HotTimeTBL : public ListTable<HotTimeTBL, HotTimeData> {};
}  // namespace Service
