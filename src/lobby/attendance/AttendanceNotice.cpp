#include "lobby/attendance/AttendanceNotice.h"

#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/attendance/AttendanceManager.h"
#include "runtime/base/Format.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Attendance {
namespace {
using enum AttendanceManager::Type;
constexpr int textTitle = 986100, textGift = 992031, textNext = 986104, textThrough = 986105;
constexpr std::pair<AttendanceManager::Type, int> schedules[] = {
    {Normal, 986101}, {NewUser, 986102}, {ComeBackUser, 986103}};

AttendanceManager::AttendanceData& DataOf(AttendanceManager::Type type) {
    return DataCenter::Inst::attendanceMgr->GetAttedanceData(type);
}

// Of each schedule, the first day that is so.
ItemUnits RewardsOf(DayState state) {
    ItemUnits rewards;
    for (auto [type, text] : schedules) {
        auto& days = DataOf(type).days;
        auto day = std::ranges::find(days, state, &Day::state);
        if (day != days.end()) rewards.emplace_back(day->reward.itemTID, day->reward.itemCount);
    }
    return rewards;
}

std::string Progress() {
    std::string lines;
    for (auto [type, text] : schedules) {
        auto& days = DataOf(type).days;
        auto had = std::ranges::count_if(days, [](auto& day) { return day.state != DayState::None; });
        if (!days.empty()) lines += Format(AppString::GetString(text), had, days.size()) + "\n";
    }
    return lines;
}

void StampAll(MsgID) {
    for (auto [type, text] : schedules) DataOf(type).Stamp();
}
}  // namespace

void OpenNotice() {
    ItemUnits today = RewardsOf(DayState::RewardReady), next = RewardsOf(DayState::None);
    int text = !today.empty() ? textGift : !next.empty() ? textNext : textThrough;
    MessageBoxUI::Open({.msg = Progress() + "\n" + AppString::GetString(text),
                        .onMessage = StampAll,
                        .title = AppString::GetString(textTitle),
                        .itemUnits = today.empty() ? next : today});
}
}  // namespace Attendance
