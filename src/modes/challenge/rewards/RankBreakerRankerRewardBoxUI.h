#pragma once
#include "facts/challenge/ChallengeRewards.h"
#include "facts/challenge/Season.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;
class UnitScrollRectUI;

// What a ranker gets for so many challengers.
class RankBreakerRankerRewardListItemUI : public UIBase {
public:
    void Apply(int index, const ChallengeRewardData::Section& section);

private:
    Ref<SceneObject> go_Stripe;
    Ref<Text> text_UserCount, text_Reward;

    FIELDS(UIBase, go_Stripe, text_UserCount, text_Reward)
};

// What the ranker of a day gets: for his challengers, and if they miss their goal.
class RankBreakerRankerRewardBoxUI : public UIBase {
public:
    void OnBackKey() override { OnClickClose(); }
    void Apply(const Challenge::Mission& mission);

private:
    void OnClickClose();

    Ref<UnitScrollRectUI> unit_scrollRect;
    Ref<UnitItemUI> unit_Item;

    FIELDS(UIBase, unit_scrollRect, unit_Item)
    METHODS(OnClickClose)
};
