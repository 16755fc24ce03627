#include "lobby/attendance/AttendanceManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled = DataCenter::Inst::Fill<AttendanceManager, &DataCenter::Inst::attendanceMgr>("attendanceMgr");

void AttendanceManager::Cache(Type type, int myDay, std::vector<Attendance::Day> days) {
    using enum Attendance::DayState;
    auto& data = GetAttedanceData(type);
    auto& reward = data.serverRewardRecvData;
    for (auto& day : days) {
        bool isToday = reward && day.day == reward->day;
        bool isPast = reward ? day.day < reward->day : day.day <= myDay;
        day.state = isToday ? RewardReady : isPast ? Completed : None;
    }
    data.days = std::move(days);
}
