#pragma once
#include <array>
#include <optional>
#include <vector>

#include "cards/items/ItemUnit.h"

namespace Attendance {
ENUM(DayState, None, RewardReady, Completed)  // still to come, to be stamped now, stamped

struct Day {
    int day = 0;  // from 1
    ItemUnit reward;
    DayState state = DayState::None;
};

// What the service has just given.
struct Reward {
    int day = 0;
    ItemUnit item;
};
}  // namespace Attendance

// A reward for each day that the player comes, in up to three schedules.
class AttendanceManager {
public:
    NESTED_ENUM(Type, Normal, NewUser, ComeBackUser)

    struct AttendanceData {
        bool isValid() const { return !days.empty(); }
        bool rewardableToday() const { return serverRewardRecvData.has_value(); }

        std::vector<Attendance::Day> days;
        ExpireTimer limitTime;
        std::optional<Attendance::Reward> serverRewardRecvData;  // until its stamp was shown
    };

    void Initialize() { attendanceData = {}; }
    AttendanceData& GetAttedanceData(Type type) { return attendanceData[size_t(type)]; }
    // Stamps the days up to that one, or up to the reward that still waits for its own.
    void Cache(Type type, int myDay, std::vector<Attendance::Day> days);

private:
    std::array<AttendanceData, 3> attendanceData;
};
