// When the cards with the stamps open.
#include "foundation/AppString.h"
#include "lobby/attendance/AttendanceBox_NewUserUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Attendance.h"
#include "protocol/packets/AttendancePackets.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/MessageBoxUI.h"

using DataGlobalProtocol::OrShowFailure;
using namespace Net::GProtocol;

// The cards with a limit come before the usual one.
RECEIVE(A_ATTENDANCE_INFO) {
    auto result = OnRecv_A_ATTENDANCE_INFO(packet);
    if (result.isOK() && !AttendanceBox_NewUserUI::IsActive()) AttendanceBoxUI::Open();
    return OrShowFailure(result);
}

static Net::Result OpenLimited(const Net::Result& result, bool isNewUser) {
    if (result.isOK() && result.returnCode() == Net::ReturnCode::S_SUCCESS) AttendanceBox_NewUserUI::Open(isNewUser);
    return OrShowFailure(result);
}
RECEIVE(A_ATTENDANCE_INFO_NEW_USER) { return OpenLimited(OnRecv_A_ATTENDANCE_INFO_NEW_USER(packet), true); }
RECEIVE(A_ATTENDANCE_USER_INFO_COMEBACK) { return OpenLimited(OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(packet), false); }

// The card opens with the answer, unless it couldn't be asked for.
static Net::Result TellIfNotAsked(const Net::Result& asked) {
    if (!asked.isOK())
        MessageBoxUI::Open({.msg = asked.GetMessage(),
                            .title = AppString::GetString(Texts::sorry),
                            .ok = AppString::GetString(Texts::notice)});
    return Net::Result::OK();
}
RECEIVE(E_ATTENDANCE_REWARD_RECV) { return TellIfNotAsked(OnRecv_E_ATTENDANCE_REWARD_RECV(packet)); }
RECEIVE(E_ATTENDANCE_REWARD_RECV_NEW_USER) { return TellIfNotAsked(OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(packet)); }
RECEIVE(E_ATTENDANCE_REWARD_RECV_COMEBACK_USER) {
    return TellIfNotAsked(OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(packet));
}
