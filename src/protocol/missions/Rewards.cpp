#include "protocol/missions/Rewards.h"

#include "cards/utility/TextUtility.h"
#include "ui/boxes/MessageBoxUI.h"

void ShowRewards(const std::vector<Net::MISSION_REWARD>& rewards) {
    constexpr int nothing = 990808, inMail = 990809;
    std::map<int, int64_t> sums;
    for (auto& reward : rewards)
        if (reward.itemCount > 0) sums[reward.itemTID] += reward.itemCount;
    ItemUnits units;
    for (auto& [itemTID, count] : sums) units.emplace_back(itemTID, count);
    MessageBoxUI::Open({.msg = Manage::Utility::GetString(units.empty() ? nothing : inMail), .itemUnits = units});
}
