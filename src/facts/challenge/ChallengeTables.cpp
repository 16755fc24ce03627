/*
 * Registers the challenge tables and finds the reward for a value.
 */
#include "facts/challenge/ChallengeTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(RankBreakerDefineTBL)
TABLE(RankBreakerStandardTBL)
TABLE(RankBreakerAchieveGoalTBL)
TABLE(RankBreakerContributeRewardTBL)
TABLE(RankBreakerParticipationRewardTBL)

const ItemUnit* ChallengeRewardData::TryGetReward(int value) const {
    // Where ranges overlap, the section with the lowest upper bound wins, as it comes first.
    auto section = std::ranges::find_if(lstReward, [=](auto& section) { return section.Holds(value); });
    return section == lstReward.end() ? nullptr : &section->reward;
}
