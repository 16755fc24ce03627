#pragma once
#include "net/wire/Fields.h"

// A reward for each day that the player comes.
namespace Net {
struct ATTENDANCE_DAY {
    int32_t day = 0, itemTID = 0;
    int64_t itemCount = 0;
    WIRE(day, itemTID, itemCount)
};
struct ATTENDANCE_STEPS {
    int32_t stepUID = 0, firstStepUID = 0, maxStepUID = 0, myStepUID = 0;
    int32_t myDay = 0;  // how many he has had
    DateTime myDate, nowDate;
    WIRE(stepUID, firstStepUID, maxStepUID, myStepUID, myDay, myDate, nowDate)
};

struct R_ATTENDANCE_INFO {
    int32_t stepUID = 0;
    PACKET(PROTOCOL_TYPE::R_ATTENDANCE_INFO, stepUID)
};
struct A_ATTENDANCE_INFO {
    ATTENDANCE_STEPS steps;
    std::vector<ATTENDANCE_DAY> schedule;
    PACKET(PROTOCOL_TYPE::A_ATTENDANCE_INFO, steps, schedule)
};
struct E_ATTENDANCE_REWARD_RECV {
    int32_t stepUID = 0, day = 0;
    DateTime date;
    int32_t itemTID = 0;
    int64_t itemCount = 0;
    PACKET(PROTOCOL_TYPE::E_ATTENDANCE_REWARD_RECV, stepUID, day, date, itemTID, itemCount)
};

// The schedules of those who are new and of those who were away end some day.
struct R_ATTENDANCE_INFO_NEW_USER {
    int32_t stepUID = 0;
    PACKET(PROTOCOL_TYPE::R_ATTENDANCE_INFO_NEW_USER, stepUID)
};
struct A_ATTENDANCE_INFO_NEW_USER {
    ATTENDANCE_STEPS steps;
    DateTime limitDate;
    std::vector<ATTENDANCE_DAY> schedule;
    PACKET(PROTOCOL_TYPE::A_ATTENDANCE_INFO_NEW_USER, steps, limitDate, schedule)
};
struct E_ATTENDANCE_REWARD_RECV_NEW_USER {
    int32_t stepUID = 0, day = 0;
    DateTime date, limitDate;
    int32_t itemTID = 0;
    int64_t itemCount = 0;
    PACKET(PROTOCOL_TYPE::E_ATTENDANCE_REWARD_RECV_NEW_USER, stepUID, day, date, limitDate, itemTID, itemCount)
};

struct R_ATTENDANCE_INFO_COMEBACK_USER {
    int32_t stepUID = 0;
    PACKET(PROTOCOL_TYPE::R_ATTENDANCE_INFO_COMEBACK_USER, stepUID)
};
struct A_ATTENDANCE_USER_INFO_COMEBACK {
    ATTENDANCE_STEPS steps;
    DateTime limitDate;
    std::vector<ATTENDANCE_DAY> schedule;
    PACKET(PROTOCOL_TYPE::A_ATTENDANCE_USER_INFO_COMEBACK, steps, limitDate, schedule)
};
struct E_ATTENDANCE_REWARD_RECV_COMEBACK_USER {
    int32_t stepUID = 0, day = 0;
    DateTime date, limitDate;
    int32_t itemTID = 0;
    int64_t itemCount = 0;
    PACKET(PROTOCOL_TYPE::E_ATTENDANCE_REWARD_RECV_COMEBACK_USER, stepUID, day, date, limitDate, itemTID, itemCount)
};
}  // namespace Net
