#pragma once
#include <array>
#include <optional>
#include <vector>

#include "cards/items/ItemUnit.h"
#include "facts/lobby/AttendanceSchedule.h"
#include "foundation/timers/ExpireTimer.h"

namespace Attendance {
ENUM(DayState, None, RewardReady, Completed)  // still to come, to be stamped now, stamped

struct Day {
    int day = 0;  // from 1
    ItemUnit reward;
    DayState state = DayState::None;
};
}  // namespace Attendance

// A reward for each day that the player comes, in up to three schedules.
class AttendanceManager {
public:
    NESTED_ENUM(Type, Normal, NewUser, ComeBackUser)

    struct AttendanceData {
        bool isValid() const { return !days.empty(); }
        bool rewardableToday() const { return serverRewardRecvData.has_value(); }
        bool isEnded() const { return myDay > 1 && int(days.size()) < myDay; }
        int lastMarkingDay() const;  // the last one that is stamped, or about to be
        void Attend(int day);

        std::vector<Attendance::Day> days;
        int myDay = 0;
        ExpireTimer limitTime;
        std::optional<Attendance::ServerRewardRecvData> serverRewardRecvData;  // until its stamp was shown
    };

    void Initialize() { attendanceData = {}; }
    AttendanceData& GetAttendanceData(Type type) { return attendanceData[size_t(type)]; }
    void SetServerRewardRecvData(Type type, const Attendance::ServerRewardRecvData& reward) {
        GetAttendanceData(type).serverRewardRecvData = reward;
    }
    // Stamps the days that he has had, or those up to the reward that still waits for its own.
    void SetInfo(Type type, const Attendance::ServerInfoData& info);

private:
    std::array<AttendanceData, 3> attendanceData;
};
