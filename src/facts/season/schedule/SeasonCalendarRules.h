#pragma once
#include <vector>

#include "facts/season/tables/SeasonLineupTBL.h"

struct SeasonScheduleData;

namespace MyClub::Season {
// The clubs and the games of one season. It keeps the calendar with which it began, whatever later ones say. The
// player's club plays in place of the line-up that the calendar has of it.
struct SeasonCalendar {
    std::vector<int> teams() const;                       // in the level's order; none for an unknown level
    std::vector<SeasonScheduleData> games() const;        // by round and match
    RowList<SeasonLineupData> lineup(int teamTID) const;  // of the computer's
    bool isOwnClubIn() const;
    int postSeasonCase() const;  // the shape of its bracket

    int calendar = 0, level = 0, ownTeamTID = 0;
};
}  // namespace MyClub::Season
