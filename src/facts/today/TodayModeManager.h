#pragma once
#include "facts/today/LiveMatchDetails.h"
#include "facts/today/PickData.h"
#include "facts/today/TodaySimulations.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Shared.h"
#include "runtime/object/Signal.h"

namespace Match {
class DataManager;
}

namespace Today {
struct StateData {
    void SetState(LiveMatchStatus state) {
        prevState = currState;
        currState = state;
    }
    bool IsToday(DateTime date) const { return date.date() == serverTime.date(); }
    // Whose games are shown: yesterday's stay until they are settled.
    bool IsGameDay(DateTime date) const {
        return date.date() == serverTime.date() - TimeSpan::FromDays(currState == LiveMatchStatus::Settlement);
    }
    Date todayDOW() const { return ConvertDayofWeek(serverTime.dayOfWeek()); }

    SeasonStatus seasonStatus = SeasonStatus::None;
    DateTime serverTime;  // when it was told
    int currentWeekNo = 0;
    LiveMatchStatus prevState = LiveMatchStatus::None, currState = LiveMatchStatus::None;
    int stateRemainTime = 0;  // seconds, when it was told
    ExpireTimer remainTimer;  // of the current state
};

struct LivePredictionData {
    TodayLiveMatchManager matchMgr;
    TodayLiveMatchDetailInfoManager matchDetailInfoMgr;
    TodayLiveMatchPredictManager matchPredictMgr;
    TodayLiveMatchSimulationManager matchSimulationMgr;

    Shared<Match::DataManager> matchDataMgr;  // the game that the user played last, or had simulated
    std::string lastOpenMatchGameKey;         // its details open again after the result
};
}  // namespace Today

namespace DataCenter {
// The league's games of the day, and what the player makes of them.
class TodayModeManager {
public:
    static inline Signal changed;

    void Initialize() { *this = {}; }

    Today::StateData state;
    Today::TodayModeData common;
    Today::LivePredictionData live;
    Today::Position1PickData pick;
};
}  // namespace DataCenter
