#pragma once
#include <string>
#include <vector>

#include "cards/items/ItemUnit.h"
#include "facts/challenge/ChallengeRules.h"
#include "facts/lobby/MainMenuRanker.h"
#include "runtime/object/Shared.h"

namespace Challenge {
// Somebody whose team all others may play on his day.
struct Ranker {
    int uID = 0;  // also of that day's mission
    WeekDay weekDay{};
    int rankType = 0, rankValue = 0;  // what he is good at: RankBreakerStandardTBL
    int teamTID = 0, rosterUID = 0;
    std::string accountName;
    int accountID = 0;
};

// What all his challengers are to reach together.
struct Mission {
    bool isClear() const { return totalPlayPoint >= goalClearPoint; }
    bool isExpire() const { return remainTimer.isExpire(); }
    TimeSpan remainTime() const { return remainTimer.remainTime(); }
    // The best ones, or those around the player.
    std::vector<MainMenu::Ranker>& GetRankers(bool isTopRank);
    void ClearRankers() { rankers.Clear(); }

    int uID = 0;
    int goalType = 0;  // RankBreakerAchieveGoalTBL
    int goalClearPoint = 0;
    ItemUnit goalClearReward;                       // of each challenger
    ItemUnit goalFailedReward;                      // of the ranker
    int breakerRewardTID = 0, rankerRewardTID = 0;  // groups of the tables of rewards
    ExpireTimer remainTimer;
    int totalPlayPoint = 0, totalPlayCount = 0;
    int myPlayPoint = 0, myPlayCount = 0, myRank = 0;  // the player's own; rank 0 is none
    MainMenu::RankerEx rankers;
};

// A week of rankers.
struct Season {
    Season() = default;
    explicit Season(int no) : no(no) {}

    bool isStandBy() const;   // it hasn't begun
    bool isOverTime() const;  // it is over
    void Reset(int newNo) { *this = Season(newNo); }
    void SetStartTime(int remainSeconds);  // negative while it runs

    Shared<Ranker> FindRanker(WeekDay weekDay) const;
    Shared<Ranker> GetRanker(int uID) const;
    Shared<Mission> GetMission(int uID) const;
    // Makes the one that isn't there.
    Shared<Ranker> GetRanker(int uID, bool& isCreate);
    Shared<Mission> GetMission(int uID, bool& isCreate);
    void Sort();  // the rankers, by their day

    int no = -1;  // none was told
    DateTime start, end;
    std::vector<Shared<Ranker>> lstRanker;
    std::vector<Shared<Mission>> lstMission;
};
}  // namespace Challenge
