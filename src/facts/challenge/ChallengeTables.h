#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/challenge/ChallengeRewards.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(RankBreakerDefineData, DailyFirstGameRewardRatio, DailyMatchingGameRewardRatio, StartPitcher, AI_Difficult,
     ChallengeFreeCount, Max)

class RankBreakerDefineTBL : public DefineTable<RankBreakerDefineTBL, RankBreakerDefineData> {};

struct RankBreakerStandardData {
    int TID = 0;
    int stringTID = 0, stringMainMenu = 0;  // the second is for the lobby; both get the ranker's value

    COLUMNS(TID, Skip(1), stringTID, stringMainMenu)
};

// What the rankers are measured by.
class RankBreakerStandardTBL
    : public KeyedTable<RankBreakerStandardTBL, RankBreakerStandardData, &RankBreakerStandardData::TID> {};

struct RankBreakerAchieveGoalData {
    int tID = 0;
    int stringTID = 0;              // the mission; gets the points to reach
    int targetStringTID = 0;        // the same after a match
    int obtainStringTID = 0;        // what that match has brought
    int rewardStringTID = 0;        // somebody's points among the challengers
    int rewardTitleStringTID = 0;   // over the player's own
    int rewardResultStringTID = 0;  // the goal of a day that is over

    COLUMNS(tID, Skip(1), stringTID, targetStringTID, obtainStringTID, rewardStringTID, rewardTitleStringTID,
            rewardResultStringTID)
};

// What the challengers of a day are to do.
class RankBreakerAchieveGoalTBL
    : public KeyedTable<RankBreakerAchieveGoalTBL, RankBreakerAchieveGoalData, &RankBreakerAchieveGoalData::tID> {};

// A challenger's reward, by his rank on that day.
class RankBreakerContributeRewardTBL : public ChallengeRewardTable<RankBreakerContributeRewardTBL> {};

// A ranker's reward, by the number of his challengers.
class RankBreakerParticipationRewardTBL : public ChallengeRewardTable<RankBreakerParticipationRewardTBL> {};
