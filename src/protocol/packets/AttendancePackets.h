#pragma once
#include "protocol/packets/As.h"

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
