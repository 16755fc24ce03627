#pragma once
#include "facts/today/LiveMatches.h"
#include "facts/today/TodayModeLiveRoster.h"

namespace Today {
// An earlier game of the two clubs.
struct NearestRecord {
    int GetWDLType(int teamGroupTID) const;  // of that club: 1 a win, 2 a loss, 3 a draw, 0 when it didn't play

    int homeTeamGroupTID = 0, homeTeamScore = 0;
    int awayTeamGroupTID = 0, awayTeamScore = 0;
};

struct LiveRHEB {
    int runs = 0, hits = 0, errors = 0, ballfours = 0;
};

// One club in a game.
struct TeamDetailInfo {
    int liveTotalScore() const;

    int teamTID = 0;
    int rank = 0, win = 0, draw = 0, lose = 0;  // this season
    float AVG = 0, ERA = 0;
    TodayModeLiveRoster roster;
    std::map<std::string, NearestRecord> nearestRecords;  // by game key
    std::map<int, int> liveScore;                         // by inning
    LiveRHEB liveRHEB;
};

struct MatchDetailInfo {
    std::string gameKey;
    int matchNumber = 0;
    TeamDetailInfo away, home;
};
using TodayLiveMatchDetailInfoManager = ByGameKey<MatchDetailInfo>;
}  // namespace Today
