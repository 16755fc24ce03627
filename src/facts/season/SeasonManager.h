#pragma once
#include "facts/season/SeasonLevelRules.h"
#include "facts/season/schedule/ScheduleManager.h"

ENUM(SeasonCreateState, NotCreate, NowCreate, WasCreated)
// What is to be asked for next. Ending: only the season's end is left.
ENUM(SeasonLoadState, PlayInfo, BaseInfo, TeamInfo, Record, Schedule, MatchInfo, Complete, Ending, Failed)

// The season that the player's club plays.
class SeasonManager {
public:
    void Initialize() {
        createState = {};
        loadState = {};
    }
    void CleanUp();  // it has ended, or is to be loaded anew

    bool isCreate() const { return createState != SeasonCreateState::NotCreate; }
    bool isLoadComplete() const { return loadState == SeasonLoadState::Complete; }
    int maxGameCount() const;  // that pay, today
    void SetGameCount(int played, int added) {
        gameCount = played;
        addGameCount = added;
    }

    SeasonLevels levelMgr;
    MyClub::Season::ScheduleManager scheduleMgr;
    Shared<MyClub::Season::TeamRankInfo> teamRankInfo;  // where the club stands; none before its season
    SeasonCreateState createState{};
    SeasonLoadState loadState{};
    int gameCount = 0;     // played today of those that pay a reward
    int addGameCount = 0;  // how many more he may play
};
