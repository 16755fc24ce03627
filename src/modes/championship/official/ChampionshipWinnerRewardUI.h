/*
 * Declares a small widget with two groups, of which Apply turns one on and the other off.
 */
#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class UnitItemUI;

// What an official championship's winner gets.
class ChampionshipWinnerRewardUI : public UIBase {
public:
    void Apply(const Championship::Reward& rewards);

private:
    Ref<SceneObject> go_EmptyReward, go_WinnerReward;
    Ref<UnitItemUI> unit_RewardItem;

    FIELDS(UIBase, go_EmptyReward, go_WinnerReward, unit_RewardItem)
};
