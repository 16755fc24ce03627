#pragma once
#include <algorithm>

#include "facts/season/SeriesType.h"
#include "net/wire/Fields.h"

namespace Net {
// The club's season in short, as the lobby tells it.
struct MyClubBriefSeasonInfo {
    using Series = MyClub::Season::SeriesType;

    bool is(std::initializer_list<Series> any) const { return std::ranges::count(any, Series(seriesType)) > 0; }
    bool isCreate() const { return !is({Series::None}); }
    bool isPennant() const { return is({Series::PennantRace, Series::PennantResult, Series::SeasonResult}); }
    bool isPennantResult() const { return is({Series::PennantResult, Series::SeasonResult}); }
    bool isPostSeason() const { return !is({Series::None, Series::PennantRace, Series::PennantResult}); }
    bool isWildCard() const { return is({Series::PostSeason_C}); }
    bool isSemiPlayoff() const { return is({Series::PostSeason_B}); }
    bool isPlayoff() const { return is({Series::PostSeason_A}); }
    bool isSeries() const { return is({Series::PostSeason_S, Series::SeriesResult}); }

    uint8_t overall = 0;
    uint8_t seriesType = 0, leagueLevel = 0, leagueRound = 0;
    int32_t totalWin = 0, totalDraw = 0, totalLose = 0;
    int32_t customCount = 0;  // championships that players hold
    WIRE(overall, seriesType, leagueLevel, leagueRound, totalWin, totalDraw, totalLose, customCount)
};
}  // namespace Net
