#pragma once
#include "facts/lobby/AttendanceSchedule.h"
#include "protocol/packets/As.h"

namespace Net {
// The schedules of those who are new and of those who were away end some day. The normal one has no limit to tell.
struct R_ATTENDANCE_INFO {
    int32_t stepUID = 0;
    PACKET(PROTOCOL_TYPE::R_ATTENDANCE_INFO, stepUID)
};
struct A_ATTENDANCE_INFO : Attendance::ServerInfoData {
    PACKET(PROTOCOL_TYPE::A_ATTENDANCE_INFO, stepUID, firstStepUID, maxStepUID, myStepUID, myDay, myDate, nowDate,
           schedules)
};
struct E_ATTENDANCE_REWARD_RECV : Attendance::ServerRewardRecvData {
    PACKET(PROTOCOL_TYPE::E_ATTENDANCE_REWARD_RECV, recvStepUID, recvDay, recvDate, rewardItemTID, rewardItemCount)
};

using R_ATTENDANCE_INFO_NEW_USER = As<PROTOCOL_TYPE::R_ATTENDANCE_INFO_NEW_USER, R_ATTENDANCE_INFO>;
using A_ATTENDANCE_INFO_NEW_USER = As<PROTOCOL_TYPE::A_ATTENDANCE_INFO_NEW_USER, Attendance::ServerInfoData>;
using E_ATTENDANCE_REWARD_RECV_NEW_USER =
    As<PROTOCOL_TYPE::E_ATTENDANCE_REWARD_RECV_NEW_USER, Attendance::ServerRewardRecvData>;

using R_ATTENDANCE_INFO_COMEBACK_USER = As<PROTOCOL_TYPE::R_ATTENDANCE_INFO_COMEBACK_USER, R_ATTENDANCE_INFO>;
using A_ATTENDANCE_USER_INFO_COMEBACK = As<PROTOCOL_TYPE::A_ATTENDANCE_USER_INFO_COMEBACK, Attendance::ServerInfoData>;
using E_ATTENDANCE_REWARD_RECV_COMEBACK_USER =
    As<PROTOCOL_TYPE::E_ATTENDANCE_REWARD_RECV_COMEBACK_USER, Attendance::ServerRewardRecvData>;
}  // namespace Net
