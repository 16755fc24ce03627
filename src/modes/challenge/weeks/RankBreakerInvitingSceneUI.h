#pragma once
#include "facts/challenge/Weeks.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class UILabel;
class UnitPoolUI;

// A ranker of this week, and how his day went.
class RankBreakerRankerInfoItemUI : public UIBase {
public:
    void Apply(const Challenge::Weeks& weeks, int index);

    Action<int> onViewLineUp;  // gets the ranker

private:
    void ShowDay(const Challenge::Weeks& weeks, const Challenge::Ranker& ranker);
    void ShowEnd(bool isClear, bool isToday);
    void OnClickLineup();

    Ref<Text> label_day, label_name, label_rank;
    Ref<UILabel> label_clear;
    Ref<SceneObject> go_Stripe, go_clear, go_border;
    int rankerUID = 0;

    FIELDS(UIBase, label_day, label_name, label_rank, label_clear, go_Stripe, go_clear, go_border)
    METHODS(OnClickLineup)
};

// Somebody who is invited for the next week.
class RankBreakerInvitingRankerItemUI : public UIBase {
public:
    void Apply(int index, const Challenge::Ranker& ranker);

    Action<int> onViewLineUp;  // gets the account

private:
    void OnClickLineup();

    Ref<Text> label_index, label_name, label_rank;
    Ref<SceneObject> go_Stripe;
    int accountID = 0;

    FIELDS(UIBase, label_index, label_name, label_rank, go_Stripe)
    METHODS(OnClickLineup)
};

class RankBreakerInvitingThisWeekUI : public UIBase {
public:
    void Apply(const Challenge::Weeks& weeks);

    Action<int> onViewLineUp;  // gets the ranker

private:
    void ShowHead(const Challenge::Weeks& weeks);

    Ref<UnitPoolUI> unit_Pools;
    Ref<Text> label_todayRanker, label_play, label_sub;
    Ref<SceneObject> go_RankerBG;

    FIELDS(UIBase, unit_Pools, label_todayRanker, label_play, label_sub, go_RankerBG)
};

class RankBreakerInvitingNextWeekUI : public UIBase {
public:
    void Apply(const Challenge::Weeks& weeks);

    Action<int> onViewLineUp;  // gets the account

private:
    Ref<UnitPoolUI> unit_Pools;
    Ref<SceneObject> go_List, go_Empty;
    Ref<Text> label_sub;

    FIELDS(UIBase, unit_Pools, go_List, go_Empty, label_sub)
};

// Who is a ranker this week, and who will be in the next one.
class RankBreakerInvitingSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Challenge::Weeks& weeks);

    Action<int> onViewThisWeekRankerLineup;  // gets the ranker
    Action<int> onViewNextWeekRankerLineup;  // gets the account

private:
    Ref<RankBreakerInvitingThisWeekUI> uiThisWeek;
    Ref<RankBreakerInvitingNextWeekUI> uiNextWeek;

    FIELDS(UIBase, uiThisWeek, uiNextWeek)
};
