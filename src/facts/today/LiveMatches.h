#pragma once
#include <algorithm>
#include <map>
#include <string>

#include "facts/today/TodayStateType.h"
#include "runtime/base/Dates.h"

namespace Today {
struct TeamInfo {
    int teamTID = 0, teamGroupID = 0;
    int startPitcherTID = 0;
    int predictCount = 0;  // players who believe in it
    int score = 0;
};

// A game of the league today.
struct MatchInfo {
    bool IsMatchCancel() const { return isMatchCancel || gameStatusID == GameStatus::Suspended; }
    int stadiumTID() const;  // the home team's
    int totalPredictCount() const { return away.predictCount + home.predictCount; }
    float awayPredictRate() const { return RateOf(away); }  // of those who have called it, 0 to 1
    float homePredictRate() const { return RateOf(home); }

    std::string gameKey;
    int matchNumber = 0;  // from 1
    TeamInfo away, home;
    MatchProgressStatus matchState = MatchProgressStatus::None;
    DateTime matchDate, matchStartTime;
    bool isMatchEnd = false, isMatchCancel = false;
    GameStatus gameStatusID = GameStatus::None;

private:
    float RateOf(const TeamInfo& team) const {
        return team.predictCount < 1 ? 0 : float(team.predictCount) / float(totalPredictCount());
    }
};

// Who wins a game, as the player sees it coming.
struct LiveMatchPredictData {
    std::string gameKey;
    int matchNumber = 0;
    int predictTeamID = 0;  // 0: neither
};

template <class Data>
struct ByGameKey {
    bool isEmpty() const { return dic.empty(); }
    Data* Get(const std::string& gameKey) {  // none for a game that isn't there
        auto found = dic.find(gameKey);
        return found == dic.end() ? nullptr : &found->second;
    }
    Data* Get(int matchNumber) {
        auto found = std::ranges::find_if(dic, [=](auto& each) { return each.second.matchNumber == matchNumber; });
        return found == dic.end() ? nullptr : &found->second;
    }

    std::map<std::string, Data> dic;
};
using TodayLiveMatchManager = ByGameKey<MatchInfo>;
struct TodayLiveMatchPredictManager : ByGameKey<LiveMatchPredictData> {
    int predictCount() const {
        return int(std::ranges::count_if(dic, [](auto& each) { return each.second.predictTeamID != 0; }));
    }
};
}  // namespace Today
