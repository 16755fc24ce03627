#include "service/championship/GrandCup.h"

#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "service/championship/Official.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"

namespace Service::Cups::GrandCup {
namespace {
constexpr int ofClubs = 2, oneInning = 1;
constexpr int firstWeek = 105'555;  // since the first day of the calendar, which was a Monday too: of January 2024

int ThisWeek() { return Day::Today() / 7; }
int64_t EndOf(int week) { return int64_t(DateTime{(week + 1) * 7 * TimeSpan::perDay}.toUtc().toUnix()); }
std::string NameOf(int week) { return Format("Grand Cup {0}", week - firstWeek); }

// Also in a later week: whoever sets his clock back doesn't play it again.
bool isPlayed(Store& store, int week) {
    constexpr int mostWeeksAhead = Day::mostDaysAhead / 7;
    return store.Value<int>("SELECT 1 FROM officialChampion WHERE week BETWEEN ? AND ?", week, week + mostWeeksAhead)
        .has_value();
}

// The best of those who have come so far.
Champion ChampionOf(int week) {
    constexpr size_t semiFinalists = 4;
    constexpr int64_t beforeMidnight = 3 * 3600;
    std::vector<Row<NeighbourData>> clubs;
    for (auto& owner : NeighbourTBL::GetDatas()) clubs.push_back(&owner);
    Random(uint64_t(week), "grand cups").Shuffle(clubs);
    clubs.resize(semiFinalists);
    const auto winner = *std::ranges::max_element(clubs, {}, [](auto& owner) { return owner->strength; });
    return {winner->accountID, NameOf(week), ofClubs, EndOf(week) - beforeMidnight, week, upTo32};
}
}  // namespace

std::optional<Cup> OfThisWeek(Store& store) {
    const int week = ThisWeek();
    if (auto id = store.Value<int>("SELECT id FROM cup WHERE week = ? AND state < ?", week, +ChampState::Reward))
        return Cup::Find(store, *id);
    if (isPlayed(store, week)) return {};
    Cup cup;
    cup.week = week;
    cup.inningTID = oneInning, cup.entryTID = upTo32, cup.costTID = 1, cup.playerTypeTID = ofClubs;
    cup.deadline = cup.tryoutStart = EndOf(week);
    cup.name = NameOf(week);
    Official::Open(store, cup);
    return cup;
}

void OnJoined(Cup& cup, int64_t when) {
    if (cup.week && cup.people() == 1) cup.deadline = cup.tryoutStart = when + Official::recruitSeconds;
}

std::vector<Champion> WithoutPlayers(Store& store) {
    constexpr int weeks = 12;
    std::vector<Champion> champions;
    for (int week = ThisWeek() - 1; week >= ThisWeek() - weeks; --week)
        if (!store.Value<int>("SELECT 1 FROM officialChampion WHERE week = ?", week))
            champions.push_back(ChampionOf(week));
    return champions;
}
}  // namespace Service::Cups::GrandCup
