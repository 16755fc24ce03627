#include "modes/challenge/rewards/RankBreakerDayRewardBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/RankBreakerTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(RankBreakerDayRewardBoxUI::SlotUI)
COMPONENT(RankBreakerDayRewardBoxUI)

using Challenge::DayReward;
using Manage::Utility::GetStringFormat;

namespace {
int NameOfPrize(DayReward::Type type) {
    switch (type) {
        case DayReward::Type::Breaker: return 960410;
        case DayReward::Type::Clear: return 960409;
        case DayReward::Type::Ranker: return 960407;
        case DayReward::Type::Failed: return 960408;
        default: return 0;
    }
}

std::string GoalLine(const DayReward& day) {
    constexpr int reached = 960413, missed = 960414, goalAndEnd = 960416;
    const std::string end = AppString::GetString(day.isClear() ? reached : missed);
    auto goal = RankBreakerAchieveGoalTBL::GetData(day.goalType);
    if (!goal) return end;
    return GetStringFormat(goalAndEnd, GetStringFormat(goal->rewardResultStringTID, day.clearPoint), end);
}

std::string PrizeLine(const DayReward& day, DayReward::Type type) {
    constexpr int place = 960411, challengers = 960412;
    switch (type) {
        case DayReward::Type::Breaker: return GetStringFormat(place, day.myRanking);
        case DayReward::Type::Ranker: return GetStringFormat(challengers, day.totalCount);
        case DayReward::Type::Clear:
        case DayReward::Type::Failed: return GoalLine(day);
        default: return {};
    }
}
}  // namespace

void RankBreakerDayRewardBoxUI::SlotUI::Apply(const DayReward& day, DayReward::Type type) {
    constexpr int week = 960406;
    const ItemUnit item = day.FindReward(type).item;
    UIUtil::SetText(text_Type, week, day.seasonNo);
    UIUtil::SetText(text_Category, NameOfPrize(type));
    UIUtil::SetText(text_Desc, PrizeLine(day, type));
    UIUtil::SetActive(ui_Item, item.isValid());
    UIUtil::SetActive(text_Fail, !item.isValid());
    if (item.isValid()) ui_Item->Apply(item.itemTID, item.itemCount, UnitItemUI::NameType::NAMELINEXCOUNT);
}

void RankBreakerDayRewardBoxUI::Apply(const DayReward& day) {
    using enum DayReward::Type;
    constexpr int forRanker = 960418, forChallenger = 960419;
    lstSlotUI[0]->Apply(day, day.isRanker ? Ranker : Breaker);
    lstSlotUI[1]->Apply(day, day.isRanker ? Failed : Clear);
    UIUtil::SetText(text_MainDesc, day.isRanker ? forRanker : forChallenger);
}

void RankBreakerDayRewardBoxUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    onClickClose();
}

bool RankBreakerDayRewardBoxUI::Shuts() {
    Closed();
    return true;
}
