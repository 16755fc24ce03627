#pragma once
#include "engine/core/GameLevel.h"

namespace Match {
ENUM(BallCountRule, Normal, FullCount, Max)
ENUM(PlayStyle, All, Attack, Defense)  // the halves that the user plays

// The rules of a match, and where and when it is played.
struct SetInfo {
    void Reset();  // to an ordinary game; the round stays

    int gameNo = 0, seasonNo = 0, roundNo = 0;
    BallCountRule gameRule{};
    GameLevel gameLevel{};
    PlayStyle playStyle{};
    int passInning = 0;  // innings passed over at the start
    int startInning = 0, endInning = 0;
    int stadiumTID = 0, weatherTID = 0, timeTID = 0;
    float temperature = 0;
    bool isWithDH = false, isTieBreaking = false, isAllStar = false;
};
}  // namespace Match
