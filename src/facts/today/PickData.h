#pragma once
#include <algorithm>
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "facts/today/PlayerLines.h"

// The player of the day: the user believes in one each day, who earns him points with what he does in his game. The
// points of a week make a ranking.
namespace Today {
// A player that can be picked, or was.
struct PickPlayerData {
    void Set(const PickPlayerData& other) {  // all but what he did yesterday
        auto batter = yBatterRecord;
        auto pitcher = yPitcherRecord;
        *this = other;
        yBatterRecord = batter;
        yPitcherRecord = pitcher;
    }

    int playerTID = 0;  // the person
    int cardTID = 0;    // 0: none yet
    int point = 0;
    DateTime pickDate;
    bool isMatchProgress = false;  // his club plays that day; else it is a day of rest
    int pickCount = 0;             // users who believe in him today
    YesterdayBatterRecord yBatterRecord;
    YesterdayPitcherRecord yPitcherRecord;
};

struct TodayModeData {
    static constexpr size_t MAX_RECOMMEND_COUNT = 9;

    void Clear() { *this = {}; }
    void Add(const PickPlayerData& player) { dicLastDay[player.cardTID].Set(player); }
    void SetRecommendList();  // the best of them
    PickPlayerData* GetPlayerByPlayerTID(int playerTID);
    void SetTodayChoice(const PickPlayerData& player);

    std::map<int, PickPlayerData> dicLastDay;   // who can be picked, by card
    std::vector<PickPlayerData> recommendList;  // the best of them, best first
    std::vector<PickPlayerData> choiceList;     // of the week, a day each
    PickPlayerData todayChoice;                 // of the day whose games are shown
};

// A week that is over.
struct PickWeeklyResultInfo {
    int point() const;

    std::vector<PickPlayerData> playerList;
    int playWeek = 0, rank = 0;
    int rewardTID = 0, rewardCount = 0;
};

struct Position1PickData {
    // Of those who picked today, in percent.
    float PickRate(const PickPlayerData& player) const {
        return player.pickCount && totalPickCount ? 100.f * float(player.pickCount) / float(totalPickCount) : 0;
    }

    int totalPickCount = 0;                          // users who have picked today
    int userPoint = 0, userRank = 0;                 // the user's own, this week
    std::deque<PickWeeklyResultInfo> weeklyResults;  // that he hasn't seen yet
};
}  // namespace Today
