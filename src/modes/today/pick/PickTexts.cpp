#include "modes/today/pick/PickTexts.h"

#include "cards/utility/TextUtility.h"
#include "facts/today/OnePickTables.h"
#include "runtime/ui/Text.h"
#include "texts/Auction.h"
#include "texts/AuctionNews.h"
#include "texts/Missions.h"
#include "texts/OnePick.h"
#include "ui/UIUtil.h"

namespace Today::Pick {
using Manage::Utility::GetNumberString;

void SetPoints(const Ref<Text>& label, int points) {
    UIUtil::SetText(label, Texts::pickPoints, GetNumberString(points));
}

void SetGain(const Ref<Text>& label, int points) {
    if (points < 1) return SetPoints(label, points);
    UIUtil::SetText(label, Texts::pickPointsGained, GetNumberString(points));
}

std::string RateText(float percent) {
    return Manage::Utility::GetStringFormat(Texts::percentDone, Format("{0:F2}", percent));
}

void SetRank(const Ref<Text>& label, int rank) {
    if (rank < 1) return UIUtil::SetText(label, "-");
    UIUtil::SetText(label, Texts::placeOfPick, GetNumberString(rank));
}

void SetWeek(const Ref<Text>& label, int weekNo) {
    if (auto week = TodayModeWeeklyScheduleTBL::GetData(weekNo))
        UIUtil::SetText(label, Texts::monthAndWeek, AppString::GetString(Texts::january + week->month - 1), week->week);
}
}  // namespace Today::Pick
