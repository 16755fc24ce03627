#pragma once
#include <string>

#include "facts/season/SeriesType.h"
#include "runtime/object/Action.h"

// How the player's club has come out of its series in a stage of the post-season.
namespace MyClub::Season {
bool IsSeriesDecided(SeriesType stage);
// False where nothing is to be told: until it is decided, and after the final, which the season's summary celebrates.
bool CelebrateSeries(SeriesType stage, Action<> onClose);
}  // namespace MyClub::Season
