#pragma once
#include <vector>

#include "cards/MoneyType.h"
#include "cards/items/ItemUnit.h"
#include "facts/challenge/ChallengeRules.h"

namespace Challenge {
struct Mission;

// What a match has brought. The match's GameReward carries it.
struct MatchReward {
    void SetTotalPoint(int total, const Mission* mission);  // none: its season is over

    int basicReward() const { return resultReward + recordReward; }
    int firstReward() const { return firstBonusPer * basicReward(); }
    int todayReward() const { return todayBonusPer * basicReward(); }
    int firstBonus100Per() const { return firstBonusPer * 100; }
    int todayBonus100Per() const { return todayBonusPer * 100; }

    int goalType = 0;
    int myAddPoint = 0;                   // by this match
    int totalPoint = 0, targetPoint = 0;  // of all challengers, after it
    MoneyType moneyType{};
    int totalReward = 0, resultReward = 0, recordReward = 0;
    int firstBonusPer = 0, todayBonusPer = 0;  // factors: 1 doubles the basic reward
};

// How one of the days went, for somebody who has taken part.
struct DayReward {
    using Type = DayRewardType;
    struct Unit {
        Type type{};
        ItemUnit item;
    };

    bool isClear() const { return totalPoint >= clearPoint; }
    Unit FindReward(Type type) const;  // without an item where there is none

    bool isRanker = false;  // the player was that day's ranker
    int myRanking = 0;
    int seasonNo = 0;
    int goalType = 0, clearPoint = 0, totalPoint = 0, totalCount = 0;
    std::vector<Unit> lstReward;
};
}  // namespace Challenge
