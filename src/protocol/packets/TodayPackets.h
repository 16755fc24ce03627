#pragma once
#include "protocol/packets/As.h"

// The league's games of the day. Teams are named by their club, players by the person. The lobby and the mode itself
// ask for the same under ids of their own.
namespace Net {
struct TODAY_STATUS {
    DateTime serverTime;
    int32_t currentWeekNo = 0;
    int32_t liveState = 0;  // a Today::LiveMatchStatus
    int32_t remainSec = 0;  // of that state
    int32_t seasonStatus = 0;
    WIRE(serverTime, currentWeekNo, liveState, remainSec, seasonStatus)
};
using R_TODAY_LIVE_TIME_STATUS = As<43001>;
using A_TODAY_LIVE_TIME_STATUS = As<43002, TODAY_STATUS>;
using R_MAINSCENE_TODAYLIVE_STATUS = As<20209>;
using A_MAINSCENE_TODAYLIVE_STATUS = As<20210, TODAY_STATUS>;

// The players that the user believed in this week.
struct TODAY_PICKS {
    struct Pick {
        DateTime pickDate;
        int32_t playerTID = 0, point = 0, unused = 0;
        bool isMatchProgress = false;
        WIRE(pickDate, playerTID, point, unused, isMatchProgress)
    };

    int32_t rank = 0;
    std::vector<Pick> picks;
    WIRE(rank, picks)
};
using R_TODAY_LIVE_ONE_PICK_MAIN = As<43100>;
using A_TODAY_LIVE_ONE_PICK_MAIN = As<43101, TODAY_PICKS>;
using R_MAINSCENE_DAILY_ONE_PICK = As<20211>;
using A_MAINSCENE_DAILY_ONE_PICK = As<20212, TODAY_PICKS>;

struct TODAY_GAME {
    struct Team {
        int32_t teamGroupTID = 0, startPitcher = 0, predictCount = 0, score = 0;
        WIRE(teamGroupTID, startPitcher, predictCount, score)
    };

    Ascii gameKey;
    int32_t matchNumber = 0;  // from 1
    Team away, home;
    int32_t matchState = 0;
    DateTime startTime;
    uint8_t isMatchEnd = 0;
    bool isMatchCancel = false;
    int32_t gameStatus = 0;
    WIRE(gameKey, matchNumber, away, home, matchState, startTime, isMatchEnd, isMatchCancel, gameStatus)
};
struct TODAY_PREDICTION {
    Ascii gameKey;
    int32_t matchNumber = 0, teamGroupTID = 0;
    WIRE(gameKey, matchNumber, teamGroupTID)
};
struct TODAY_SHORT_PREDICTION {
    int32_t matchNumber = 0, teamGroupTID = 0;
    WIRE(matchNumber, teamGroupTID)
};
template <class Prediction>
struct TODAY_GAMES {
    DateTime date;
    std::vector<TODAY_GAME> games;
    std::vector<Prediction> predictions;
    WIRE(date, games, predictions)
};
using R_TODAY_LIVE_PREDICT_MAIN = As<43200>;
using A_TODAY_LIVE_PREDICT_MAIN = As<43201, TODAY_GAMES<TODAY_PREDICTION>>;
using R_MAINSCENE_LIVE_PREDICT = As<20213>;
using A_MAINSCENE_LIVE_PREDICT = As<20214, TODAY_GAMES<TODAY_SHORT_PREDICTION>>;

struct TODAY_PREDICTIONS {
    std::vector<TODAY_PREDICTION> predictions;
    WIRE(predictions)
};
using R_TODAY_LIVE_PREDICT_TEAM_CHOICE = As<43202, TODAY_PREDICTIONS>;
using A_TODAY_LIVE_PREDICT_TEAM_CHOICE = As<43203, TODAY_PREDICTIONS>;

struct E_TODAY_LIVE_PREDICT_HIT_RESULT {
    struct Prediction {
        int32_t matchNumber = 0, teamGroupTID = 0;
        uint8_t isHit = 0;
        WIRE(matchNumber, teamGroupTID, isHit)
    };
    struct Game {
        int32_t matchNumber = 0;
        bool isCancel = false;
        int32_t homeTeamGroupTID = 0, homeScore = 0, awayTeamGroupTID = 0, awayScore = 0;
        WIRE(matchNumber, isCancel, homeTeamGroupTID, homeScore, awayTeamGroupTID, awayScore)
    };

    int32_t itemTID = 0, itemCount = 0;  // the reward
    std::vector<Prediction> predictions;
    std::vector<Game> games;
    PACKET(43204, itemTID, itemCount, predictions, games)
};
}  // namespace Net
