#pragma once
#include <optional>

namespace MyClub::Season {
struct SeasonCalendar;

// What a season's computer clubs have that those of the season before hadn't.
struct LeagueNews {
    struct Man {
        int cardTID = 0, teamTID = 0;
        int overall = 0;
    };

    static LeagueNews Between(const SeasonCalendar& before, const SeasonCalendar& now);

    std::optional<Man> risen;    // the best of those who weren't that good
    std::optional<Man> arrived;  // the best of those who weren't there
    std::optional<Man> missing;  // the best of those who aren't any more
};
}  // namespace MyClub::Season
