#include "facts/lobby/AttendanceManager.h"

#include "foundation/app/DataCenter.h"

using Attendance::DayState;

static const bool attendanceFilled =
    DataCenter::Inst::Fill<AttendanceManager, &DataCenter::Inst::attendanceMgr>("attendanceMgr");

int AttendanceManager::AttendanceData::lastMarkingDay() const {
    auto next = std::ranges::find(days, DayState::None, &Attendance::Day::state);
    return next == days.end() ? int(days.size()) : next->day - 1;
}

void AttendanceManager::AttendanceData::Attend(int day) {
    if (auto found = std::ranges::find(days, day, &Attendance::Day::day); found != days.end())
        found->state = DayState::Completed;
}

void AttendanceManager::SetInfo(Type type, const Attendance::ServerInfoData& info) {
    auto& data = GetAttendanceData(type);
    auto& reward = data.serverRewardRecvData;
    if (info.LimitDate.toOle() > 0) data.limitTime.ActiveOleDate(info.LimitDate.toOle());
    data.myDay = info.myDay;
    data.days.clear();
    for (auto& [day, itemTID, itemCount] : info.schedules) {
        bool isToday = reward && day == reward->recvDay;
        bool isPast = reward ? day < reward->recvDay : day <= info.myDay;
        const auto state = isToday ? DayState::RewardReady : isPast ? DayState::Completed : DayState::None;
        data.days.push_back({day, {itemTID, itemCount}, state});
    }
}
