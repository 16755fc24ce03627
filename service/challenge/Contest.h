#pragma once
#include "facts/challenge/ChallengeTables.h"
#include "service/challenge/Crowd.h"
#include "service/challenge/Rankers.h"

// The day of a ranker: who has challenged him, and what it pays once it is over.
namespace Service::Challenge {
constexpr int breakerRewards = 1, rankerRewards = 1;  // the groups that pay
const ItemUnit& ClearReward();                        // of each challenger, when they have reached the goal
const ItemUnit& FailedReward();                       // of the ranker, when they haven't

struct Contest {
    static Contest Of(Session& player, const Ranker& ranker);  // as it stands now
    int RankOf(int64_t account) const;                         // from 1; 0 for who hasn't played
    const Challenger* Find(int64_t account) const;

    std::vector<Challenger> challengers;  // the best first; nobody shares a rank
    int totalPoint = 0;
};

// Closes all days that are over, in their order, and sends what they pay. Each day pays an account once, whatever the
// clock says later.
void CloseDays(Session& player);
void Tell(Session& player);  // of the days that were closed since he last heard

bool isOpen(const Ranker& ranker);  // his day is today
// After a match on his day.
void Score(Session& player, const Ranker& ranker, int points);
}  // namespace Service::Challenge
