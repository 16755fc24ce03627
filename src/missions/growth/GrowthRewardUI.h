#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;
struct MissionGrowRewardTBLData;

// What a growth mission pays: an item, and as a rule experience.
class GrowthRewardUI : public UIBase {
public:
    void Apply(const Row<MissionGrowRewardTBLData>& reward);

private:
    Ref<UnitItemUI> uiRewardItem;
    Ref<Text> label_Reward_Exp;

    FIELDS(UIBase, uiRewardItem, label_Reward_Exp)
};
