/*
 * Answers for one season's clubs, games, line-ups and bracket by looking up the tables under its
 * calendar and level. The clubs and the games both pass through Seating, so the player's club has
 * one and the same id in both lists, while lineup() looks up the id just as it is given.
 */
#include "facts/season/schedule/SeasonCalendarRules.h"

#include "cards/utility/TeamUtility.h"
#include "facts/season/tables/SeasonPostSeasonTBL.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"

namespace MyClub::Season {
namespace {
// Puts the player's club where it belongs.
struct Seating {
    int operator()(int teamTID) const {
        return Manage::Utility::IsSameTeamGroup(teamTID, ownTeamTID) ? ownTeamTID : teamTID;
    }

    int ownTeamTID;
};
}  // namespace

std::vector<int> SeasonCalendar::teams() const {
    auto spec = SeasonSpecTBL::GetData(calendar, level);
    if (!spec) return {};
    std::vector<int> seated;
    std::ranges::transform(spec->teams, std::back_inserter(seated), Seating{ownTeamTID});
    return seated;
}

std::vector<SeasonScheduleData> SeasonCalendar::games() const {
    const auto schedule = SeasonScheduleTBL::GetSchedule(calendar, level);
    // The table's rows serve every caller, so the ids are changed in a copy.
    std::vector<SeasonScheduleData> games(schedule.begin(), schedule.end());
    const Seating seated{ownTeamTID};
    for (auto& game : games) {
        game.homeTeamID = seated(game.homeTeamID);
        game.awayTeamID = seated(game.awayTeamID);
    }
    return games;
}

RowList<SeasonLineupData> SeasonCalendar::lineup(int teamTID) const {
    return SeasonLineupTBL::GetLineupList(calendar, level, teamTID);
}

// His id has already taken the place of a club of his group in teams(), so the level need not list
// that very id.
bool SeasonCalendar::isOwnClubIn() const { return std::ranges::count(teams(), ownTeamTID) > 0; }

// Seasons that began before the first of a pennant race was favoured go on without that.
int SeasonCalendar::postSeasonCase() const {
    // Calendar 2 is 2020 + 2 = 2022, before 2023, and gets the plain case; calendar 3 leaves it to
    // the level.
    const bool isEarlier = SeasonSpecData::firstYear + calendar < SeasonSpecData::foundingYear;
    return isEarlier || !SeasonSettingDifficultTBL::HasPennantRace(level) ? SeasonPostSeasonTBL::plainCase
                                                                          : SeasonPostSeasonTBL::firstIsAheadCase;
}
}  // namespace MyClub::Season
