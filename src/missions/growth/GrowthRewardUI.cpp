#include "missions/growth/GrowthRewardUI.h"

#include "facts/missions/MissionTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/GrowthMissions.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(GrowthRewardUI)

void GrowthRewardUI::Apply(const Row<MissionGrowRewardTBLData>& reward) {
    SetActive(bool(reward));
    if (!reward) return;
    uiRewardItem->Apply(reward->itemTID, reward->itemCount, UnitItemUI::NameType::NAMExCOUNT);
    UIUtil::SetActive(label_Reward_Exp, reward->expType > 0);
    UIUtil::SetText(label_Reward_Exp, Texts::plusExperience, reward->expValue);
}
