#include "service/championship/GrandCup.h"

#include "runtime/base/Format.h"
#include "service/championship/Describe.h"
#include "service/championship/Official.h"
#include "service/championship/QuietCup.h"
#include "service/server/Day.h"

namespace Service::Cups::GrandCup {
namespace {
constexpr int ofClubs = 2, oneInning = 1;
constexpr int firstWeek = 105'555;  // that has a number: of January 2024

int ThisWeek() { return QuietCup::WeekOf(Day::Today()); }
int64_t EndOf(int week) { return int64_t(DateTime{(week + 1) * 7 * TimeSpan::perDay}.toUtc().toUnix()); }
std::string NameOf(int week) { return Format("Grand Cup {0}", week - firstWeek); }

// Also in a later week: whoever sets his clock back doesn't play it again.
bool isPlayed(Store& store, int week) {
    constexpr int mostWeeksAhead = Day::mostDaysAhead / 7;
    return store.Value<int>("SELECT 1 FROM officialChampion WHERE week BETWEEN ? AND ?", week, week + mostWeeksAhead)
        .has_value();
}

int64_t QuietEndOf(int week) {
    constexpr int64_t beforeMidnight = 3 * 3600;
    return EndOf(week) - beforeMidnight;
}

// The last weeks in which neighbours played it alone, the newest first.
std::vector<int> QuietWeeks(Store& store) {
    constexpr int weeks = 12;
    const auto seen = WeeksWithPlayers(store);
    std::vector<int> quiet;
    for (int week = ThisWeek() - 1; week >= ThisWeek() - weeks; --week)
        if (!seen.contains(week)) quiet.push_back(week);
    return quiet;
}
}  // namespace

std::optional<Cup> OfThisWeek(Store& store) {
    const int week = ThisWeek();
    if (auto id = store.Value<int>("SELECT id FROM cup WHERE week = ? AND state < ?", week, +ChampState::Reward))
        return Cup::Find(store, *id);
    if (isPlayed(store, week)) return {};
    Cup cup;
    cup.week = week;
    cup.inningTID = oneInning;
    cup.entryTID = upTo32;
    cup.costTID = 1;
    cup.playerTypeTID = ofClubs;
    cup.deadline = cup.tryoutStart = EndOf(week);
    cup.name = NameOf(week);
    Official::Open(store, cup);
    return cup;
}

std::set<int> WeeksWithPlayers(Store& store) {
    std::set<int> weeks;
    for (auto [week] : store.Rows<int>("SELECT week FROM officialChampion WHERE week > 0 UNION"
                                       " SELECT week FROM cup WHERE week > 0 AND state > ?",
                                       +ChampState::Wait))
        weeks.insert(week);
    return weeks;
}

std::vector<Champion> WithoutPlayers(Store& store) {
    std::vector<Champion> champions;
    for (int week : QuietWeeks(store))
        champions.push_back({QuietCup::Of(week).champion(), NameOf(week), ofClubs, QuietEndOf(week), week, upTo32});
    return champions;
}

std::optional<Net::A_ACCOUNT_GAMEINFO::Championship> LastOf(Store& store, int neighbour) {
    constexpr int64_t usualLength = 2 * 3600;
    for (int week : QuietWeeks(store)) {
        const QuietCup& cup = QuietCup::Of(week);
        const auto own = cup.Find(neighbour);
        if (!own) continue;
        return Net::A_ACCOUNT_GAMEINFO::Championship{.officialIndex = week,
                                                     .name = NameOf(week),
                                                     .state = uint8_t(+ChampState::End),
                                                     .start = ToDate(QuietEndOf(week) - usualLength),
                                                     .end = ToDate(QuietEndOf(week)),
                                                     .entryTID = upTo32,
                                                     .joinUserCount = int(cup.entrants.size()),
                                                     .preliminaryRank = int(own - cup.entrants.data()) + 1,
                                                     .tournamentRound = own->reached,
                                                     .championshipRound = QuietCup::rounds};
    }
    return {};
}
}  // namespace Service::Cups::GrandCup
