#pragma once
#include "facts/lobby/AttendanceSchedule.h"
#include "protocol/packets/As.h"

namespace Net {
// The schedules of those who are new and of those who were away end some day. The normal one has no limit to tell.
struct R_ATTENDANCE_INFO {
    int32_t stepUID = 0;
    PACKET(20217, stepUID)
};
struct A_ATTENDANCE_INFO : Attendance::ServerInfoData {
    PACKET(20218, stepUID, firstStepUID, maxStepUID, myStepUID, myDay, myDate, nowDate, schedules)
};
struct E_ATTENDANCE_REWARD_RECV : Attendance::ServerRewardRecvData {
    PACKET(20223, recvStepUID, recvDay, recvDate, rewardItemTID, rewardItemCount)
};

using R_ATTENDANCE_INFO_NEW_USER = As<20219, R_ATTENDANCE_INFO>;
using A_ATTENDANCE_INFO_NEW_USER = As<20220, Attendance::ServerInfoData>;
using E_ATTENDANCE_REWARD_RECV_NEW_USER = As<20224, Attendance::ServerRewardRecvData>;

using R_ATTENDANCE_INFO_COMEBACK_USER = As<20221, R_ATTENDANCE_INFO>;
using A_ATTENDANCE_USER_INFO_COMEBACK = As<20222, Attendance::ServerInfoData>;
using E_ATTENDANCE_REWARD_RECV_COMEBACK_USER = As<20225, Attendance::ServerRewardRecvData>;
}  // namespace Net
