#pragma once
#include "club/season/RankingRules.h"
#include "club/season/ScheduleManager.h"

// The season that the player's club plays.
class SeasonManager {
public:
    void Initialize() { *this = {}; }

    void SetGameCount(int played, int added) {
        gameCount = played;
        addGameCount = added;
    }

    ScheduleManager scheduleMgr;
    Shared<MyClub::Season::TeamRankInfo> teamRankInfo;  // where the club stands; none before its season
    int gameCount = 0;                                  // played today of those that pay a reward
    int addGameCount = 0;                               // how many more he may play
};
