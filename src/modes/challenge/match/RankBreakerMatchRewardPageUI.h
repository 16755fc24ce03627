#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;
namespace Match {
class DataManager;
}

// What a match against a ranker has added to the day's goal, and what it has paid.
class RankBreakerMatchRewardPageUI : public UIBase {
public:
    void Apply(const Match::DataManager& dataMgr);  // nothing changes for a match of another mode

    Action<> onViewReward;

private:
    void OnClickReward();

    Ref<Text> clearPoint, myAddPoint, txtFirstBonusRatio, txtTodayBonusRatio;
    Ref<UnitItemUI> unitReward;

    FIELDS(UIBase, clearPoint, myAddPoint, txtFirstBonusRatio, txtTodayBonusRatio, unitReward)
    METHODS(OnClickReward)
};
