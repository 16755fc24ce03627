#include "modes/challenge/progress/RankBreakerProgressMissionUI.h"

#include "cards/items/ItemRules.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeTables.h"
#include "runtime/object/Reflect.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(RankBreakerProgressMissionUI)

using Challenge::WeekDay;
using Manage::Utility::GetNumberString;

void RankBreakerProgressMissionUI::Apply(const Challenge::Weeks& weeks) {
    auto mission = weeks.season.GetMission(weeks.todayRankerUID());
    if (!mission) return;
    todayMission = mission;
    today = weeks.todayWeekDay;
    SetActive(true);
    ShowTimeLeft();
}

void RankBreakerProgressMissionUI::Refresh(const Challenge::Mission& mission, WeekDay weekDay) {
    ShowProgress(mission);
    ShowOwnPart(mission);
    ShowDay(weekDay);
}

void RankBreakerProgressMissionUI::ShowProgress(const Challenge::Mission& mission) {
    if (auto goal = RankBreakerAchieveGoalTBL::GetData(mission.goalType)) {
        const std::string name = Manage::Utility::GetStringFormat(goal->stringTID, mission.goalClearPoint);
        UIUtil::SetText(label_Name, name);
        UIUtil::SetText(label_missionReward, Texts::everybodysReward, name);
    }
    UIUtil::SetText(label_UserCount, Texts::challengersSoFar, GetNumberString(mission.totalPlayCount));
    UIUtil::SetText(label_slider, Texts::pointsSoFar, GetNumberString(mission.totalPlayPoint));
    UIUtil::SetSlider(slider_Gauge, float(mission.totalPlayPoint), 0, float(mission.goalClearPoint));
    item_reward->Apply(mission.goalClearReward.itemTID, mission.goalClearReward.itemCount, UnitItemUI::NameType::MONEY);
}

void RankBreakerProgressMissionUI::ShowOwnPart(const Challenge::Mission& mission) {
    UIUtil::SetActive(label_UserEnter, mission.myPlayCount > 0);
    if (auto goal = RankBreakerAchieveGoalTBL::GetData(mission.goalType))
        UIUtil::SetText(label_UserPoint, goal->rewardStringTID, mission.myPlayPoint);
    if (mission.myRank < 1)
        UIUtil::SetText(label_myRank, Texts::notRanked);
    else
        UIUtil::SetText(label_myRank, Texts::placeOfChallenger, mission.myRank);
    auto rewards = RankBreakerContributeRewardTBL::GetData(mission.breakerRewardTID);
    if (!rewards) return;
    if (auto reward = rewards->TryGetReward(mission.myRank))
        UIUtil::SetText(label_myReward, Items::Utility::GetItemNameWithCount(reward->itemTID, reward->itemCount));
    else
        UIUtil::SetText(label_myReward, Texts::noRewardYet);
}

void RankBreakerProgressMissionUI::ShowDay(WeekDay weekDay) {
    const bool isOver = weekDay < today;
    UIUtil::SetActive(label_todayTimer, weekDay == today);
    UIUtil::SetActive(label_notTodayTimer, weekDay != today);
    UIUtil::SetText(label_notTodayTimer, isOver ? Texts::thisDayIsOver : Texts::stillToCome);
    label_notTodayTimer->SetColorOption(isOver ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
}

void RankBreakerProgressMissionUI::ShowTimeLeft() {
    const ExpireTimer& day = todayMission->remainTimer;
    UIUtil::SetText(label_todayTimer, Texts::timeLeftForGoal, day.hours(), day.minutes(), day.seconds());
}

Routine RankBreakerProgressMissionUI::CountDown() {
    constexpr float interval = 0.3f;
    for (;; co_await Seconds(interval)) {
        if (!todayMission) continue;
        ShowTimeLeft();
        if (todayMission->isExpire()) onDayOver();
    }
}
