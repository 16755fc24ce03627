#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// What an official championship's winner gets.
class ChampionshipWinnerRewardUI : public UIBase {
public:
    void Apply(const Championship::Reward& rewards);

private:
    Ref<SceneObject> go_EmptyReward, go_WinnerReward;
    Ref<UnitItemUI> unit_RewardItem;
    Ref<Text> label_RewardName;

    FIELDS(UIBase, go_EmptyReward, go_WinnerReward, unit_RewardItem, label_RewardName)
};
