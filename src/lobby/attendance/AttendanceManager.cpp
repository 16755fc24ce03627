#include "lobby/attendance/AttendanceManager.h"

#include "foundation/app/DataCenter.h"

using enum Attendance::DayState;

static const bool filled = DataCenter::Inst::Fill<AttendanceManager, &DataCenter::Inst::attendanceMgr>("attendanceMgr");

void AttendanceManager::AttendanceData::Stamp() {
    serverRewardRecvData.reset();
    for (auto& day : days)
        if (day.state == RewardReady) day.state = Completed;
}

void AttendanceManager::Cache(Type type, const Attendance::ServerInfoData& info) {
    auto& data = GetAttedanceData(type);
    auto& reward = data.serverRewardRecvData;
    if (info.LimitDate.toOle() > 0) data.limitTime.ActiveOleDate(info.LimitDate.toOle());
    data.days.clear();
    for (auto& [day, itemTID, itemCount] : info.schedules) {
        bool isToday = reward && day == reward->recvDay;
        bool isPast = reward ? day < reward->recvDay : day <= info.myDay;
        data.days.push_back({day, {itemTID, itemCount}, isToday ? RewardReady : isPast ? Completed : None});
    }
}
