#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct AttendanceData {
    int type = 0;  // as AttendanceManager has them: for everybody, for the new, for those who were away
    int day = 0;
    int itemTID = 0, itemCount = 0;

    COLUMNS(type, day, itemTID, itemCount)
};

// What is given for each day that a player comes.
class AttendanceTBL : public GroupTable<AttendanceTBL, AttendanceData, &AttendanceData::type> {};
}  // namespace Service
