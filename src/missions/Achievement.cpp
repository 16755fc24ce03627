#include "missions/Achievement.h"

#include "ui/boxes/ShowItems.h"

void Achievement::Init() {
    lstItem.clear();
    for (auto& step : AchievementTBL::GetDatas()) lstItem.emplace_back(step);
}

// The count goes on from one step to the next.
void Achievement::SetItems(const std::vector<ItemPacket>& list) {
    for (auto& group : list)
        for (auto& item : lstItem) {
            if (item.tblData->group != group.achievementGroup) continue;
            item.currentCount = group.clearCount;
            item.isCompleteLock = item.tblData->step <= group.rewardStep;
        }
}

void Achievement::CompleteAchievement(const RewardPacket& paid) {
    constexpr int nothing = 990808, inMail = 990809;
    for (auto& step : paid.lstAchievementInfo)
        if (auto* item = FindItem(step.group, step.step)) item->isCompleteLock = true;
    ItemUnits rewards;
    for (auto& reward : paid.lstRewardInfo)
        if (reward.rewardItemCount > 0) rewards.emplace_back(reward.rewardItemTID, reward.rewardItemCount);
    ShowItems(rewards.empty() ? nothing : inMail, rewards);
}

Achievement::Item* Achievement::FindItem(int group, int clearStep) {
    for (auto& item : lstItem)
        if (item.tblData->group == group && item.tblData->step == clearStep) return &item;
    return nullptr;
}
