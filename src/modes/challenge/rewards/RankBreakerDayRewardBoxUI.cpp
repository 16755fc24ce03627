#include "modes/challenge/rewards/RankBreakerDayRewardBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(RankBreakerDayRewardBoxUI::SlotUI)
COMPONENT(RankBreakerDayRewardBoxUI)

using Challenge::DayReward;
using Manage::Utility::GetStringFormat;

namespace {
int NameOfPrize(DayReward::Type type) {
    switch (type) {
        case DayReward::Type::Challenger: return Texts::forYourPart;
        case DayReward::Type::Clear: return Texts::forGoal;
        case DayReward::Type::Ranker: return Texts::forYourChallengers;
        case DayReward::Type::Failed: return Texts::forHoldingOut;
        default: return 0;
    }
}

std::string GoalLine(const DayReward& day) {
    const int end = day.isClear() ? Texts::wordReached : day.isRanker ? Texts::theyFellShort : Texts::wordMissed;
    auto goal = RankBreakerAchieveGoalTBL::GetData(day.goalType);
    if (!goal) return AppString::GetString(end);
    return GetStringFormat(Texts::goalAndItsEnd, GetStringFormat(goal->rewardResultStringTID, day.clearPoint),
                           AppString::GetString(end));
}

std::string PrizeLine(const DayReward& day, DayReward::Type type) {
    switch (type) {
        case DayReward::Type::Challenger: return GetStringFormat(Texts::placeOfTheDay, day.myRanking);
        case DayReward::Type::Ranker: return GetStringFormat(Texts::soManyChallengers, day.totalCount);
        case DayReward::Type::Clear:
        case DayReward::Type::Failed: return GoalLine(day);
        default: return {};
    }
}
}  // namespace

void RankBreakerDayRewardBoxUI::SlotUI::Apply(const DayReward& day, DayReward::Type type) {
    const ItemUnit item = day.FindReward(type).item;
    UIUtil::SetText(text_Type, Texts::rewardOfWeek, day.seasonNo);
    UIUtil::SetText(text_Category, NameOfPrize(type));
    UIUtil::SetText(text_Desc, PrizeLine(day, type));
    UIUtil::SetActive(ui_Item, item.isValid());
    UIUtil::SetActive(text_Fail, !item.isValid());
    if (item.isValid()) ui_Item->Apply(item.itemTID, item.itemCount, UnitItemUI::NameType::MONEY);
}

void RankBreakerDayRewardBoxUI::Apply(const DayReward& day) {
    using enum DayReward::Type;
    lstSlotUI[0]->Apply(day, day.isRanker ? Ranker : Challenger);
    lstSlotUI[1]->Apply(day, day.isRanker ? Failed : Clear);
    UIUtil::SetText(text_MainDesc, day.isRanker ? Texts::broughtByChallengers : Texts::broughtByYourGames);
}

void RankBreakerDayRewardBoxUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
    onClickClose();
}
