#include "protocol/lobby/Attendance.h"

#include "facts/lobby/AttendanceManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/packets/AttendancePackets.h"

// The two with a limit come together with the normal one, which alone shows that the game waits.
namespace Net::GProtocol {
Result OnSend_R_ATTENDANCE_INFO(int stepUID) { return Request(R_ATTENDANCE_INFO{stepUID}); }
Result OnSend_R_ATTENDANCE_INFO_NEW_USER(int stepUID) {
    return Request(R_ATTENDANCE_INFO_NEW_USER{{stepUID}}, Waiting::Hidden);
}
Result OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(int stepUID) {
    return Request(R_ATTENDANCE_INFO_COMEBACK_USER{{stepUID}}, Waiting::Hidden);
}

Result OnRecv_A_ATTENDANCE_INFO(PacketRead& packet) {
    A_ATTENDANCE_INFO info;
    auto result = Answer(packet, info);
    if (result.isOK()) DataCenter::Inst::attendanceMgr->SetInfo(AttendanceManager::Type::Normal, info);
    return result;
}

template <class Info>
static Result TakeLimited(PacketRead& packet, AttendanceManager::Type type) {
    Info info;
    auto result = Answer(packet, info, Waiting::Hidden);
    if (result.isOK() && result.returnCode() == ReturnCode::S_SUCCESS)
        DataCenter::Inst::attendanceMgr->SetInfo(type, info);
    return result;
}
Result OnRecv_A_ATTENDANCE_INFO_NEW_USER(PacketRead& packet) {
    return TakeLimited<A_ATTENDANCE_INFO_NEW_USER>(packet, AttendanceManager::Type::NewUser);
}
Result OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(PacketRead& packet) {
    return TakeLimited<A_ATTENDANCE_USER_INFO_COMEBACK>(packet, AttendanceManager::Type::ComeBackUser);
}

template <class Event>
static Result TakeStamp(PacketRead& packet, AttendanceManager::Type type, Result (*ask)(int)) {
    DataCenter::Inst::attendanceMgr->SetServerRewardRecvData(type, ReadFields<Event>(packet));
    return ask(0);
}
Result OnRecv_E_ATTENDANCE_REWARD_RECV(PacketRead& packet) {
    return TakeStamp<E_ATTENDANCE_REWARD_RECV>(packet, AttendanceManager::Type::Normal, OnSend_R_ATTENDANCE_INFO);
}
Result OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(PacketRead& packet) {
    return TakeStamp<E_ATTENDANCE_REWARD_RECV_NEW_USER>(packet, AttendanceManager::Type::NewUser,
                                                        OnSend_R_ATTENDANCE_INFO_NEW_USER);
}
Result OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(PacketRead& packet) {
    return TakeStamp<E_ATTENDANCE_REWARD_RECV_COMEBACK_USER>(packet, AttendanceManager::Type::ComeBackUser,
                                                             OnSend_R_ATTENDANCE_INFO_COMEBACK_USER);
}
}  // namespace Net::GProtocol
