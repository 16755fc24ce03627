#pragma once
#include "runtime/base/Enum.h"

namespace MyClub::Season {
// How far a season is.
ENUM(SeriesType, None, PennantRace, PennantResult, PostSeason_C, PostSeason_B, PostSeason_A, PostSeason_S, SeriesResult,
     SeasonResult, SeasonEnd)

constexpr bool IsPostSeason(SeriesType type) {
    return type >= SeriesType::PostSeason_C && type <= SeriesType::PostSeason_S;
}

constexpr int MaxStarter = 5;  // the pitchers who take turns
}  // namespace MyClub::Season
