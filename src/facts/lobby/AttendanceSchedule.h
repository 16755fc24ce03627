#pragma once
#include "net/wire/Fields.h"

// A reward for each day that the player comes.
namespace Attendance {
struct ServerScheduleData {
    int32_t day = 0, itemTID = 0;  // from 1
    int64_t itemCount = 0;
    WIRE(day, itemTID, itemCount)
};

struct ServerInfoData {
    int32_t stepUID = 0, firstStepUID = 0, maxStepUID = 0, myStepUID = 0;
    int32_t myDay = 0;  // how many he has had
    DateTime myDate, nowDate;
    DateTime LimitDate = DateTime::FromOle(0);
    std::vector<ServerScheduleData> schedules;
    WIRE(stepUID, firstStepUID, maxStepUID, myStepUID, myDay, myDate, nowDate, LimitDate, schedules)
};

struct ServerRewardRecvData {
    int32_t recvStepUID = 0, recvDay = 0;
    DateTime recvDate, limitDate;
    int32_t rewardItemTID = 0;
    int64_t rewardItemCount = 0;
    WIRE(recvStepUID, recvDay, recvDate, limitDate, rewardItemTID, rewardItemCount)
};
}  // namespace Attendance
