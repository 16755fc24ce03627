/*
 * Sets a match's standing against the mission's goal, with zeros when there is no mission, and
 * looks up a day's reward by type.
 */
#include "facts/challenge/Rewards.h"

#include <algorithm>

#include "facts/challenge/Season.h"

namespace Challenge {
void MatchReward::SetTotalPoint(int total, const Mission* mission) {
    totalPoint = total;
    goalType = mission ? mission->goalType : 0;
    targetPoint = mission ? mission->goalClearPoint : 0;
}

DayReward::Unit DayReward::FindReward(Type type) const {
    auto found = std::ranges::find(lstReward, type, &Unit::type);
    // The caller gets a copy; changing it leaves the list as it was.
    return found == lstReward.end() ? Unit{type} : *found;
}
}  // namespace Challenge
