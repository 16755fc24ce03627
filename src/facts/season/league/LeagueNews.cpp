/*
 * Compares the computer clubs of two seasons and picks the best newcomer, improver and absentee.
 * Each season becomes a map by person, so a man with another card or club is still the same man.
 */
#include "facts/season/league/LeagueNews.h"

#include <map>

#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/season/schedule/SeasonCalendarRules.h"

namespace MyClub::Season {
namespace {
using Man = LeagueNews::Man;
using People = std::map<int, Man>;  // by person

People PeopleOf(const SeasonCalendar& season) {
    People people;
    for (int teamTID : season.teams()) {
        // The player's own club is left out, so a man who moved there counts as missing.
        if (teamTID == season.ownTeamTID) continue;
        for (auto& row : season.lineup(teamTID))
            if (auto card = PlayerTBL::GetData(row.cardTID))
                people[card->playerTID] = {row.cardTID, teamTID, PlayerStatTBL::GetData(row.cardTID)->overall};
    }
    return people;
}

void KeepBetter(std::optional<Man>& best, const Man& man) {
    // On a tie the first stays, which is the lowest person's number in map order.
    if (!best || man.overall > best->overall) best = man;
}
}  // namespace

LeagueNews LeagueNews::Between(const SeasonCalendar& before, const SeasonCalendar& now) {
    const People then = PeopleOf(before), here = PeopleOf(now);
    LeagueNews news;
    for (auto& [person, man] : here) {
        auto was = then.find(person);
        if (was == then.end())
            KeepBetter(news.arrived, man);
        else if (man.overall > was->second.overall)
            KeepBetter(news.risen, man);
    }
    // The loop above only sees those present now, so the missing need a pass over the season
    // before.
    for (auto& [person, man] : then)
        if (!here.contains(person)) KeepBetter(news.missing, man);
    return news;
}
}  // namespace MyClub::Season
