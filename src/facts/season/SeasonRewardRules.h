#pragma once
#include "facts/season/SeriesType.h"
#include "facts/season/tables/SeasonDefineTBL.h"

namespace MyClub::Utility {
// A series rank is the stage in which the club has lost, or the one after the final for the champion. The reward
// tables count places instead: 1 is the champion, and 0 hasn't taken part.
constexpr int championRank = +Season::SeriesType::SeriesResult;
constexpr int PlaceOfSeriesRank(int seriesRank) {
    const bool hasTakenPart = seriesRank >= +Season::SeriesType::PostSeason_C && seriesRank <= championRank;
    return hasTakenPart ? championRank + 1 - seriesRank : 0;
}

// On one day.
inline int GamesThatPay(int added) {
    return added + SeasonDefineTBL::GetData(SeasonDefineData::SeasonPlayerExpPossibleGameCount);
}
}  // namespace MyClub::Utility
