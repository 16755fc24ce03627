#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "modes/today/LiveMatchDetails.h"

namespace Today {
struct StateData {
    void SetState(LiveMatchStatus state) {
        prevState = currState;
        currState = state;
    }
    bool IsToday(DateTime date) const { return date.date() == serverTime.date(); }

    SeasonStatus seasonStatus = SeasonStatus::None;
    DateTime serverTime;  // when it was told
    int currentWeekNo = 0;
    LiveMatchStatus prevState = LiveMatchStatus::None, currState = LiveMatchStatus::None;
    ExpireTimer remainTimer;  // of the current state
};

struct LivePredictionData {
    TodayLiveMatchManager matchMgr;
    TodayLiveMatchDetailInfoManager matchDetailInfoMgr;
    TodayLiveMatchPredictManager matchPredictMgr;
};

// A player that the user believes in for a day.
struct PickPlayerData {
    int playerTID = 0;  // the person
    int cardTID = 0;    // 0: none yet
    int point = 0;
    DateTime pickDate;
    bool isMatchProgress = false;  // his club plays that day; else it is a day of rest
    bool isTodayPick = false;
};

struct PickData {
    int currPoint = 0;  // of today's pick
};
struct PickRankData {
    int userID = 0;
    std::string userName;
    int userEmblem = 0;
    int userPoint = 0, userRank = 0;
};
struct Position1PickData {
    PickData data;
    PickRankData myRank;  // of the week
};
}  // namespace Today

namespace DataCenter {
// The league's games of the day, and what the player makes of them.
class TodayModeManager {
public:
    void Initialize() { *this = {}; }

    Today::StateData state;
    Today::LivePredictionData live;
    Today::Position1PickData pick;
    std::vector<Today::PickPlayerData> choiceList;  // of the week
    Today::PickPlayerData todayChoice;
};
}  // namespace DataCenter
