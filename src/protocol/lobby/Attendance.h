#pragma once
#include "net/Result.h"
#include "protocol/packets/AttendancePackets.h"

// A reward for each day that the player comes. The schedules go into AttendanceManager.
namespace Net::GProtocol {
Result OnSend_R_ATTENDANCE_INFO(int stepUID);  // always 0, as in the next two
Result OnSend_R_ATTENDANCE_INFO_NEW_USER(int stepUID);
Result OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(int stepUID);

Result OnRecv_A_ATTENDANCE_INFO(PacketRead& packet, A_ATTENDANCE_INFO& info);
Result OnRecv_A_ATTENDANCE_INFO_NEW_USER(PacketRead& packet, A_ATTENDANCE_INFO_NEW_USER& info);
Result OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(PacketRead& packet, A_ATTENDANCE_USER_INFO_COMEBACK& info);
Attendance::ServerRewardRecvData OnRecv_E_ATTENDANCE_REWARD_RECV(PacketRead& packet);
Attendance::ServerRewardRecvData OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(PacketRead& packet);
Attendance::ServerRewardRecvData OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(PacketRead& packet);
}  // namespace Net::GProtocol
