#include "modes/today/pick/PickTexts.h"

#include "cards/utility/TextUtility.h"
#include "facts/today/OnePickTables.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

namespace Today::Pick {
using Manage::Utility::GetNumberString;

void SetPoints(const Ref<Text>& label, int points) {
    constexpr int sum = 971005;
    UIUtil::SetText(label, sum, GetNumberString(points));
}

void SetGain(const Ref<Text>& label, int points) {
    constexpr int gain = 971015;
    if (points < 1) return SetPoints(label, points);
    UIUtil::SetText(label, gain, GetNumberString(points));
}

std::string RateText(float percent) {
    constexpr int rate = 990819;
    return Manage::Utility::GetStringFormat(rate, Format("{0:F2}", percent));
}

void SetRank(const Ref<Text>& label, int rank) {
    constexpr int place = 920075;
    if (rank < 1) return UIUtil::SetText(label, "-");
    UIUtil::SetText(label, place, GetNumberString(rank));
}

void SetWeek(const Ref<Text>& label, int weekNo) {
    constexpr int monthAndWeek = 930921, january = 832611;
    if (auto week = TodayModeWeeklyScheduleTBL::GetData(weekNo))
        UIUtil::SetText(label, monthAndWeek, AppString::GetString(january + week->month - 1), week->week);
}
}  // namespace Today::Pick
