#include "modes/challenge/progress/RankBreakerProgressMissionUI.h"

#include "cards/items/ItemRules.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/RankBreakerTables.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(RankBreakerProgressMissionUI)

using Challenge::WeekDay;
using Manage::Utility::GetNumberString;

void RankBreakerProgressMissionUI::Apply(const Challenge::RankBreaker& rankBreaker) {
    auto mission = rankBreaker.season.GetMission(rankBreaker.todayRankerUID());
    if (!mission) return;
    todayMission = mission;
    today = rankBreaker.todayWeekDay;
    SetActive(true);
    ShowTimeLeft();
}

void RankBreakerProgressMissionUI::Refresh(const Challenge::Mission& mission, WeekDay weekDay) {
    ShowProgress(mission);
    ShowOwnPart(mission);
    ShowDay(weekDay);
}

void RankBreakerProgressMissionUI::ShowProgress(const Challenge::Mission& mission) {
    constexpr int prizeFor = 800087, games = 960204, points = 960210;
    if (auto goal = RankBreakerAchieveGoalTBL::GetData(mission.goalType)) {
        const std::string name = Manage::Utility::GetStringFormat(goal->stringTID, mission.goalClearPoint);
        UIUtil::SetText(label_Name, name);
        UIUtil::SetText(label_missionReward, prizeFor, name);
    }
    UIUtil::SetText(label_UserCount, games, GetNumberString(mission.totalPlayCount));
    UIUtil::SetText(label_slider, points, GetNumberString(mission.totalPlayPoint));
    UIUtil::SetSlider(slider_Gauge, float(mission.totalPlayPoint), 0, float(mission.goalClearPoint));
    item_reward->Apply(mission.goalClearReward.itemTID, mission.goalClearReward.itemCount, UnitItemUI::NameType::NAME);
    UIUtil::SetText(label_reward, "x {0}", GetNumberString(mission.goalClearReward.itemCount));
}

void RankBreakerProgressMissionUI::ShowOwnPart(const Challenge::Mission& mission) {
    constexpr int noRank = 960148, place = 960116, noPrize = 990735;
    UIUtil::SetActive(label_UserEnter, mission.myPlayCount > 0);
    if (auto goal = RankBreakerAchieveGoalTBL::GetData(mission.goalType))
        UIUtil::SetText(label_UserPoint, goal->rewardStringTID, mission.myPlayPoint);
    if (mission.myRank < 1)
        UIUtil::SetText(label_myRank, noRank);
    else
        UIUtil::SetText(label_myRank, place, mission.myRank);
    auto rewards = RankBreakerContributeRewardTBL::GetData(mission.breakerRewardTID);
    if (!rewards) return;
    if (auto reward = rewards->TryGetReward(mission.myRank))
        UIUtil::SetText(label_myReward, Items::Utility::GetItemNameWithCount(reward->itemTID, reward->itemCount));
    else
        UIUtil::SetText(label_myReward, noPrize);
}

void RankBreakerProgressMissionUI::ShowDay(WeekDay weekDay) {
    constexpr int over = 960225, toCome = 960226;
    const bool isOver = weekDay < today;
    UIUtil::SetActive(label_todayTimer, weekDay == today);
    UIUtil::SetActive(label_notTodayTimer, weekDay != today);
    UIUtil::SetText(label_notTodayTimer, isOver ? over : toCome);
    label_notTodayTimer->SetColorOption(isOver ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
}

void RankBreakerProgressMissionUI::ShowTimeLeft() {
    constexpr int timeLeft = 960202;
    const ExpireTimer& day = todayMission->remainTimer;
    UIUtil::SetText(label_todayTimer, timeLeft, day.hours(), day.minutes(), day.seconds());
}

Routine RankBreakerProgressMissionUI::CountDown() {
    constexpr float interval = 0.3f;
    for (;; co_await Seconds(interval)) {
        if (!todayMission) continue;
        ShowTimeLeft();
        if (todayMission->isExpire()) onDayOver();
    }
}
