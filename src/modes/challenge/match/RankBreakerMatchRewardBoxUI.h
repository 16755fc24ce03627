#pragma once
#include "match/results/boxes/ScoreBoxUI.h"

class UnitItemUI;

// The score of a match against a ranker, and its gold part by part.
class RankBreakerMatchRewardBoxUI : public ScoreBoxUI {
public:
    void Apply(const Match::DataManager& dataMgr);

private:
    Ref<SceneObject> goRootReward;
    Ref<Text> txtResultReward, txtRecordReward, txtFirstBonus, txtTodayBonus;
    Ref<UnitItemUI> unitReward;

    FIELDS(ScoreBoxUI, goRootReward, txtResultReward, txtRecordReward, txtFirstBonus, txtTodayBonus, unitReward)
};
