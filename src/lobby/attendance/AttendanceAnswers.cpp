// When the cards with the stamps open.
#include "facts/lobby/AttendanceManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/attendance/AttendanceBox_NewUserUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Attendance.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/MessageBoxUI.h"

using Attendance::ServerRewardRecvData;
using DataGlobalProtocol::OrShowFailure;
using enum AttendanceManager::Type;

namespace {
// Of the two with a limit, only a plain yes brings a schedule. Their card comes before the usual one.
template <class Info>
Net::Result TakeSchedule(AttendanceManager::Type type, Net::Result (*read)(PacketRead&, Info&), PacketRead& packet) {
    Info info;
    auto result = read(packet, info);
    if (!result.isOK()) return OrShowFailure(result);
    if (type != Normal && result.returnCode() != Net::ReturnCode::S_SUCCESS) return result;
    DataCenter::Inst::attendanceMgr->Cache(type, info);
    if (type != Normal)
        AttendanceBox_NewUserUI::Open(type == NewUser);
    else if (!AttendanceBox_NewUserUI::IsActive())
        AttendanceBoxUI::Open();
    return result;
}

// The schedule comes next, with a new stamp.
Net::Result TakeReward(AttendanceManager::Type type, const ServerRewardRecvData& reward, Net::Result (*ask)(int)) {
    DataCenter::Inst::attendanceMgr->SetServerRewardRecvData(type, reward);
    if (auto asked = ask(0); !asked.isOK())
        MessageBoxUI::Open({.msg = asked.GetMessage(),
                            .title = AppString::GetString(Texts::sorry),
                            .ok = AppString::GetString(Texts::notice)});
    return Net::Result::OK();
}
}  // namespace

RECEIVE(A_ATTENDANCE_INFO) { return TakeSchedule(Normal, Net::GProtocol::OnRecv_A_ATTENDANCE_INFO, packet); }
RECEIVE(A_ATTENDANCE_INFO_NEW_USER) {
    return TakeSchedule(NewUser, Net::GProtocol::OnRecv_A_ATTENDANCE_INFO_NEW_USER, packet);
}
RECEIVE(A_ATTENDANCE_USER_INFO_COMEBACK) {
    return TakeSchedule(ComeBackUser, Net::GProtocol::OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER, packet);
}

RECEIVE(E_ATTENDANCE_REWARD_RECV) {
    return TakeReward(Normal, Net::GProtocol::OnRecv_E_ATTENDANCE_REWARD_RECV(packet),
                      Net::GProtocol::OnSend_R_ATTENDANCE_INFO);
}
RECEIVE(E_ATTENDANCE_REWARD_RECV_NEW_USER) {
    return TakeReward(NewUser, Net::GProtocol::OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(packet),
                      Net::GProtocol::OnSend_R_ATTENDANCE_INFO_NEW_USER);
}
RECEIVE(E_ATTENDANCE_REWARD_RECV_COMEBACK_USER) {
    return TakeReward(ComeBackUser, Net::GProtocol::OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(packet),
                      Net::GProtocol::OnSend_R_ATTENDANCE_INFO_COMEBACK_USER);
}
