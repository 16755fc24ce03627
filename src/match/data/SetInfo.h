#pragma once
#include "runtime/base/Enum.h"

namespace Match {
ENUM(GameLevel, User, VeryEasy, Easy, Normal, Hard, VeryHard, VeryHard_2, VeryHard_3)
ENUM(BallCountRule, Normal, FullCount)

// The rules of a match, and where and when it is played.
struct SetInfo {
    int gameNo = 0;
    BallCountRule gameRule{};
    GameLevel gameLevel{};
    int startInning = 0, endInning = 0;
    int stadiumTID = 0, weatherTID = 0, timeTID = 0;
    bool isWithDH = false, isTieBreaking = false;
};
}  // namespace Match
