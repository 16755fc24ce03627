#include "protocol/lobby/Attendance.h"

#include "net/Request.h"

using Attendance::ServerInfoData, Attendance::ServerRewardRecvData;

// The two with a limit come together with the normal one, which alone shows that the game waits.
namespace Net::GProtocol {
Result OnSend_R_ATTENDANCE_INFO(int stepUID) { return Request(R_ATTENDANCE_INFO{stepUID}); }
Result OnSend_R_ATTENDANCE_INFO_NEW_USER(int stepUID) {
    return Request(R_ATTENDANCE_INFO_NEW_USER{{stepUID}}, Waiting::Hidden);
}
Result OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(int stepUID) {
    return Request(R_ATTENDANCE_INFO_COMEBACK_USER{{stepUID}}, Waiting::Hidden);
}

Result OnRecv_A_ATTENDANCE_INFO(PacketRead& packet, A_ATTENDANCE_INFO& info) { return Answer(packet, info); }
Result OnRecv_A_ATTENDANCE_INFO_NEW_USER(PacketRead& packet, A_ATTENDANCE_INFO_NEW_USER& info) {
    return Answer(packet, info, Waiting::Hidden);
}
Result OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(PacketRead& packet, A_ATTENDANCE_USER_INFO_COMEBACK& info) {
    return Answer(packet, info, Waiting::Hidden);
}

ServerRewardRecvData OnRecv_E_ATTENDANCE_REWARD_RECV(PacketRead& packet) {
    return ReadFields<E_ATTENDANCE_REWARD_RECV>(packet);
}
ServerRewardRecvData OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(PacketRead& packet) {
    return ReadFields<E_ATTENDANCE_REWARD_RECV_NEW_USER>(packet);
}
ServerRewardRecvData OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(PacketRead& packet) {
    return ReadFields<E_ATTENDANCE_REWARD_RECV_COMEBACK_USER>(packet);
}
}  // namespace Net::GProtocol

