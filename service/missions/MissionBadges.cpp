/*
 * Counts the rewards a player could claim now, one function for each kind of mission badge.
 * Nothing is remembered between calls: the numbers follow from the deeds and payments that
 * Missions keeps, so they are right again as soon as a payment is noted.
 */
#include "facts/missions/AchievementTables.h"
#include "service/lobby/Badges.h"
#include "service/missions/DealtMissions.h"
#include "service/missions/Missions.h"

// Rewards that wait. The counts are told when a mission is finished, and with the letter that pays it.
namespace Service::Missions {
namespace {
template <MissionTermType term>
int ClaimableIn(Session& player) {
    return int(std::ranges::count_if(Dealt(Today(player)), [&](auto& mission) {
        return mission->missionTermType == term && isClaimable(player, *mission);
    }));
}

// Growth gives one step for each season, so a season adds at most 1. Once all its steps are paid,
// isReceiveReward keeps it out.
int ClaimableGrowth(Session& player) {
    return int(std::ranges::count_if(Growth(player), [](auto& step) { return step.isClear && !step.isReceiveReward; }));
}

int ClaimableAchievements(Session& player) {
    int ways = 0;
    for (auto& first : AchievementTBL::GetDatas()) {
        if (first.step != 1) continue;
        // Looks at the step after the last paid one: with 2 paid, at step 3. A group adds 1 even
        // if later steps are reached too, and nothing when no step is left.
        auto next = AchievementTBL::GetData(first.group, PaidSteps(player, first) + 1);
        ways += next && Done(player, next->type, next->typeValue) >= next->countMax;
    }
    return ways;
}

const Badge badges[] = {{Notification::Type::MissionDaily, ClaimableIn<MissionTermType::Daily>},
                        {Notification::Type::MissionWeekly, ClaimableIn<MissionTermType::Weekly>},
                        {Notification::Type::MissionMonthly, ClaimableIn<MissionTermType::Monthly>},
                        {Notification::Type::MissionGrow, ClaimableGrowth},
                        {Notification::Type::MissionAchievement, ClaimableAchievements}};
}  // namespace
}  // namespace Service::Missions
