/*
 * Looks up the winner's prize and shows it, or the empty group when the item table has no entry
 * for it, in which case the item widget is left untouched.
 */
#include "modes/championship/official/ChampionshipWinnerRewardUI.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ChampionshipWinnerRewardUI)

void ChampionshipWinnerRewardUI::Apply(const Championship::Reward& rewards) {
    const ItemUnit reward = rewards.Get(Championship::RankType::Winner);
    const auto item = ItemTBL::GetData(reward.itemTID);
    UIUtil::SetActive(go_EmptyReward, !item);
    UIUtil::SetActive(go_WinnerReward, bool(item));
    if (!item) return;
    unit_RewardItem->Apply(reward.itemTID, reward.itemCount, UnitItemUI::NameType::MONEY);
}
