#pragma once
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/season/SeriesType.h"

namespace MyClub::Season {
// Of that game of that stage. In the post-season a level may have its games begin late.
Row<PlayTypeSettingData> LengthOfGame(int level, SeriesType stage, int round);
}  // namespace MyClub::Season
