#pragma once
#include "protocol/packets/ChallengePackets.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class UILabel;
class UnitPoolUI;

// A ranker of this week, and how his day went.
class RankBreakerRankerInfoItemUI : public UIBase {
public:
    void Apply(const Net::A_RANKBREAKER_INVITE& invited, int index);

    Action<int, int> onViewLineUp;  // gets the ranker and his roster

private:
    void ShowDay(const Net::A_RANKBREAKER_INVITE& invited, const Net::RANKBREAKER_DAY& day);
    void ShowEnd(bool isClear, bool isToday);
    void OnClickLineup();

    Ref<Text> label_day, label_name, label_rank;
    Ref<UILabel> label_clear;
    Ref<SceneObject> go_Stripe, go_clear, go_border;
    int rankerUID = 0, rosterUID = 0;

    FIELDS(UIBase, label_day, label_name, label_rank, label_clear, go_Stripe, go_clear, go_border)
    METHODS(OnClickLineup)
};

// Somebody who is invited for the next week.
class RankBreakerInvitingRankerItemUI : public UIBase {
public:
    void Apply(int index, const Net::RANKBREAKER_USER& ranker);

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
    void Apply(const Net::A_RANKBREAKER_INVITE& invited);

    Action<int, int> onViewLineUp;  // gets the ranker and his roster

private:
    void ShowHead(const Net::A_RANKBREAKER_INVITE& invited);

    Ref<UnitPoolUI> unit_Pools;
    Ref<Text> label_todayRanker, label_play, label_sub;
    Ref<SceneObject> go_RankerBG;

    FIELDS(UIBase, unit_Pools, label_todayRanker, label_play, label_sub, go_RankerBG)
};

class RankBreakerInvitingNextWeekUI : public UIBase {
public:
    void Apply(const Net::A_RANKBREAKER_INVITE& invited);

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
    void Apply(Net::A_RANKBREAKER_INVITE invited);

    Action<int, int> onViewThisWeekRankerLineup;  // gets the ranker and his roster
    Action<int> onViewNextWeekRankerLineup;       // gets the account

private:
    Ref<RankBreakerInvitingThisWeekUI> uiThisWeek;
    Ref<RankBreakerInvitingNextWeekUI> uiNextWeek;

    FIELDS(UIBase, uiThisWeek, uiNextWeek)
};
