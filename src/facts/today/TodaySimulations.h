#pragma once
#include <string>
#include <vector>

#include "runtime/base/Dates.h"

namespace Today {
struct TodayLiveMatchSimulationResult {
    int date = 0;
    std::string gameKey;
    int awayScore = 0, homeScore = 0;
};

// How the day's games went when the player had them simulated: once a day each. This machine keeps them.
class TodayLiveMatchSimulationManager {
public:
    static int GetDateValue(DateTime time) { return time.month() * 100 + time.day(); }

    void Initialize(DateTime serverTime);  // reads those of that day
    void SetData(const std::string& gameKey, int awayScore, int homeScore);
    // None for a game that wasn't simulated, and for another day's.
    const TodayLiveMatchSimulationResult* GetData(DateTime serverTime, const std::string& gameKey) const;

private:
    std::string ToString() const;

    std::vector<TodayLiveMatchSimulationResult> lst;
    int toDayDate = 0;
};
}  // namespace Today
