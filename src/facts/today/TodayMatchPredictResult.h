#pragma once
#include <algorithm>
#include <map>

namespace Today {
// How the player's predictions of a day came out.
struct TodayMatchPredictResult {
    struct Data {
        bool isMiss() const { return predictTeamTID && !isPredictHit; }

        int predictTeamTID = 0;  // 0: none for this game
        bool isPredictHit = false;
        bool isCancel = false;
        int awayTeamTID = 0, awayScore = 0;
        int homeTeamTID = 0, homeScore = 0;
    };

    int hitCount() const { return Count(&Data::isPredictHit); }
    int predictCount() const { return Count(&Data::predictTeamTID); }
    bool isSuccess() const {  // no prediction was wrong
        return std::ranges::none_of(results, [](auto& each) { return each.second.isMiss(); });
    }

    int itemTID = 0, itemCount = 0;  // the reward
    std::map<int, Data> results;     // by match number

private:
    int Count(auto field) const {
        return int(std::ranges::count_if(results, [=](auto& each) { return bool(each.second.*field); }));
    }
};
}  // namespace Today
