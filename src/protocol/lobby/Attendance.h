#pragma once
#include "net/Result.h"

// A reward for each day that the player comes. The schedules go into AttendanceManager.
namespace Net::GProtocol {
Result OnSend_R_ATTENDANCE_INFO(int stepUID);  // always 0, as in the next two
Result OnSend_R_ATTENDANCE_INFO_NEW_USER(int stepUID);
Result OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(int stepUID);

Result OnRecv_A_ATTENDANCE_INFO(PacketRead& packet);
// Only a plain yes brings one of these.
Result OnRecv_A_ATTENDANCE_INFO_NEW_USER(PacketRead& packet);
Result OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(PacketRead& packet);

// They ask for the schedule, which has a new stamp, and tell whether they could.
Result OnRecv_E_ATTENDANCE_REWARD_RECV(PacketRead& packet);
Result OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(PacketRead& packet);
Result OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(PacketRead& packet);
}  // namespace Net::GProtocol
