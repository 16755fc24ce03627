#pragma once
#include "facts/challenge/Weeks.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Slider;
class Text;
class UILabel;
class UnitItemUI;

// What the challengers of one day are to reach together, how far they are, and what the player gets out of it.
class RankBreakerProgressMissionUI : public UIBase {
public:
    void Apply(const Challenge::Weeks& weeks);  // today's, whose time it counts down from now on
    void Refresh(const Challenge::Mission& mission, Challenge::WeekDay weekDay);

    Action<> onDayOver;  // until another one is applied

protected:
    void OnShown() override { StartRoutine(CountDown()); }

private:
    void ShowProgress(const Challenge::Mission& mission);
    void ShowOwnPart(const Challenge::Mission& mission);
    void ShowDay(Challenge::WeekDay weekDay);
    void ShowTimeLeft();
    Routine CountDown();

    Ref<Text> label_todayTimer, label_Name, label_missionReward, label_UserCount, label_slider;
    Ref<Text> label_UserPoint, label_myRank, label_myReward;
    Ref<UILabel> label_notTodayTimer;
    Ref<SceneObject> label_UserEnter;
    Ref<Slider> slider_Gauge;
    Ref<UnitItemUI> item_reward;
    Shared<Challenge::Mission> todayMission;
    Challenge::WeekDay today{};

    FIELDS(UIBase, label_todayTimer, label_Name, label_missionReward, label_UserCount, label_slider, label_UserPoint,
           label_myRank, label_myReward, label_notTodayTimer, label_UserEnter, slider_Gauge, item_reward)
};
