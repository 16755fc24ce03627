#include "protocol/lobby/Attendance.h"

#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/attendance/AttendanceManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/AttendancePackets.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Net::GProtocol {
namespace {
using Type = AttendanceManager::Type;

void Cache(Type type, const ATTENDANCE_STEPS& steps, const std::vector<ATTENDANCE_DAY>& schedule) {
    std::vector<Attendance::Day> days;
    for (auto& day : schedule) days.push_back({day.day, {day.itemTID, day.itemCount}});
    DataCenter::Inst::attendanceMgr->Cache(type, steps.myDay, std::move(days));
}

// These come together with the normal one, which alone shows that the game waits. Only a plain yes brings a schedule.
template <class Info>
Result TakeLimited(PacketRead& packet, Type type) {
    Info info;
    auto result = Answer(packet, info, Waiting::Hidden);
    if (!result.isOK() || result.returnCode() != ReturnCode::S_SUCCESS) return result;
    if (info.limitDate.toOle() > 0)
        DataCenter::Inst::attendanceMgr->GetAttedanceData(type).limitTime.ActiveOleDate(info.limitDate.toOle());
    Cache(type, info.steps, info.schedule);
    return result;
}

template <class Event>
void TakeReward(PacketRead& packet, Type type) {
    auto reward = ReadFields<Event>(packet);
    DataCenter::Inst::attendanceMgr->GetAttedanceData(type).serverRewardRecvData =
        Attendance::Reward{reward.day, {reward.itemTID, reward.itemCount}};
}
}  // namespace

Result OnSend_R_ATTENDANCE_INFO(int stepUID) { return Request(R_ATTENDANCE_INFO{stepUID}); }
Result OnSend_R_ATTENDANCE_INFO_NEW_USER(int stepUID) {
    return Request(R_ATTENDANCE_INFO_NEW_USER{stepUID}, Waiting::Hidden);
}
Result OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(int stepUID) {
    return Request(R_ATTENDANCE_INFO_COMEBACK_USER{stepUID}, Waiting::Hidden);
}

Result OnRecv_A_ATTENDANCE_INFO(PacketRead& packet) {
    A_ATTENDANCE_INFO info;
    auto result = Answer(packet, info);
    if (result.isOK()) Cache(Type::Normal, info.steps, info.schedule);
    return result;
}
Result OnRecv_A_ATTENDANCE_INFO_NEW_USER(PacketRead& packet) {
    return TakeLimited<A_ATTENDANCE_INFO_NEW_USER>(packet, Type::NewUser);
}
Result OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(PacketRead& packet) {
    return TakeLimited<A_ATTENDANCE_USER_INFO_COMEBACK>(packet, Type::ComeBackUser);
}

void OnRecv_E_ATTENDANCE_REWARD_RECV(PacketRead& packet) { TakeReward<E_ATTENDANCE_REWARD_RECV>(packet, Type::Normal); }
void OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(PacketRead& packet) {
    TakeReward<E_ATTENDANCE_REWARD_RECV_NEW_USER>(packet, Type::NewUser);
}
void OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(PacketRead& packet) {
    TakeReward<E_ATTENDANCE_REWARD_RECV_COMEBACK_USER>(packet, Type::ComeBackUser);
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_ATTENDANCE_INFO) { return OrShowFailure(Net::GProtocol::OnRecv_A_ATTENDANCE_INFO(packet)); }
RECEIVE(A_ATTENDANCE_INFO_NEW_USER) { return OrShowFailure(Net::GProtocol::OnRecv_A_ATTENDANCE_INFO_NEW_USER(packet)); }
RECEIVE(A_ATTENDANCE_USER_INFO_COMEBACK) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_ATTENDANCE_INFO_COMEBACK_USER(packet));
}

// The schedule comes next, with a new stamp.
static Net::Result OrSayWhyNot(const Net::Result& asked) {
    if (!asked.isOK())
        MessageBoxUI::Open(
            {.msg = asked.GetMessage(), .title = AppString::GetString(900085), .ok = AppString::GetString(900086)});
    return Net::Result::OK();
}
RECEIVE(E_ATTENDANCE_REWARD_RECV) {
    Net::GProtocol::OnRecv_E_ATTENDANCE_REWARD_RECV(packet);
    return OrSayWhyNot(Net::GProtocol::OnSend_R_ATTENDANCE_INFO(0));
}
RECEIVE(E_ATTENDANCE_REWARD_RECV_NEW_USER) {
    Net::GProtocol::OnRecv_E_ATTENDANCE_REWARD_RECV_NEW_USER(packet);
    return OrSayWhyNot(Net::GProtocol::OnSend_R_ATTENDANCE_INFO_NEW_USER(0));
}
RECEIVE(E_ATTENDANCE_REWARD_RECV_COMEBACK_USER) {
    Net::GProtocol::OnRecv_E_ATTENDANCE_REWARD_RECV_COMEBACK_USER(packet);
    return OrSayWhyNot(Net::GProtocol::OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(0));
}
