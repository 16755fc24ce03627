#pragma once
#include <map>

namespace Today {
// How the player's predictions of a day came out.
struct TodayMatchPredictResult {
    struct Data {
        int predictTeamTID = 0;  // 0: none for this game
        bool isPredictHit = false;
        bool isCancel = false;
        int awayTeamTID = 0, awayScore = 0;
        int homeTeamTID = 0, homeScore = 0;
    };

    int itemTID = 0, itemCount = 0;  // the reward
    std::map<int, Data> results;     // by match number
};
}  // namespace Today
