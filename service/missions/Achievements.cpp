/*
 * Answers what a player has reached in the achievements and pays the steps he claims. What he did
 * comes from Missions::Done, counted over all time, and what he was paid from Missions::PaidSteps.
 * A claim raises the paid step in the achievement table and gathers the items, which leave by mail
 * through Missions::Pay once the whole list has passed.
 */
#include "facts/missions/AchievementTables.h"
#include "protocol/packets/AchievementPackets.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
const Handler info([](Session& player, const Net::R_MISSION_ACHIEVEMENT_INFO&,
                      Net::A_MISSION_ACHIEVEMENT_INFO& answer) {
    for (auto& first : AchievementTBL::GetDatas())
        if (first.step == 1)
            answer.groups.push_back({first.group, uint8_t(Missions::PaidSteps(player, first)),
                                     Missions::Done(player, first.type, first.typeValue)});
    return S_SUCCESS;
});

// One step after another, each when it is reached.
const Handler reward([](Session& player, const Net::R_MISSION_ACHIEVEMENT_REWARD& asked,
                        Net::A_MISSION_ACHIEVEMENT_REWARD& answer) {
    std::vector<MissionRewardItem> earned;
    // PaidSteps reads the row that the turn before has written, so one request may claim steps 2
    // and 3 in that order, but 3 before 2 is refused.
    for (auto& claimed : asked.lstAchievementInfo) {
        auto step = AchievementTBL::GetData(claimed.group, claimed.step);
        if (!step || Missions::PaidSteps(player, *step) != step->step - 1 ||
            Missions::Done(player, step->type, step->typeValue) < step->countMax)
            return E_UNKNOWN;
        player.store().Run("INSERT OR REPLACE INTO achievement (account, category, paidSteps) VALUES (?, ?, ?)",
                           player.account, step->group, step->step);
        for (auto& item : AchievementRewardTBL::GetData(step->rewardTID)->rewardItemList()) {
            earned.push_back(item);
            answer.lstRewardInfo.push_back({item.itemTID, item.itemCount});
        }
        answer.lstAchievementInfo.push_back(claimed);
    }
    // Pay adds up equal items over all claimed steps: 100 and 200 of one item make a single letter
    // of 300.
    Missions::Pay(player, Mail::From::Achievement, earned);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
