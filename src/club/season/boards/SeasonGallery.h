#pragma once
#include "facts/season/SeriesType.h"

// A season for the club's gallery, which has no service: all its games are simulated.
namespace MyClub::Season {
class ScheduleManager;

// So many rounds are played. After the last one it stands at the result of the pennant race.
ScheduleManager& MakeUpSeason(int level, int rounds);
// A short season that stands in that series, after so many of its games; at SeriesResult all four are played. The club
// has this seed, whatever its record.
ScheduleManager& MakeUpPostSeason(SeriesType stage, int games = 0, int seedNo = 1);
}  // namespace MyClub::Season
