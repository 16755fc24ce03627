#pragma once
#include "runtime/base/Enum.h"

namespace Match {
// Which part of the game a match belongs to.
ENUM(GameMode, None, QuickMatch, MyClub, League, Championship, Challenge, Tutorial, Today, Max, Editor)
ENUM(GameSubMode, None, Quick_AI, Quick_User, Quick_Friend, MyClub_Ladder = 10, MyClub_Season, Championship_Custom = 30,
     Championship_Official, Challenge_Ranker = 40, Today_Single = 50, Tutorial_Login = 100, Tutorial_Main)
}  // namespace Match
