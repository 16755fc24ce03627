#pragma once
#include "facts/challenge/ChallengeRewards.h"
#include "facts/challenge/Season.h"
#include "ui/widgets/UserRankListItemUI.h"

// A challenger, by what he has done for the goal of the day.
class RankBreakerBreakerRankListItemUI : public UserRankListItemUI {
public:
    void Apply(int index, const MainMenu::Ranker& ranker, const Challenge::Mission& mission);

private:
    Ref<SceneObject> group_My;

    FIELDS(UserRankListItemUI, group_My)
};

// What some ranks pay.
class RankBreakerBreakerRewardListItemUI : public UIBase {
public:
    void Apply(int index, const ChallengeRewardData::Section& section);

private:
    Ref<SceneObject> go_Stripe;
    Ref<Text> text_Rank;
    Ref<UnitItemUI> unitReward;

    FIELDS(UIBase, go_Stripe, text_Rank, unitReward)
};
