/*
 * Keeps whom people pick, and turns box scores into points and a ranking. The store holds only the
 * picks that players make; those of the neighbours are drawn from the day and the account, and
 * PickCounts and RankingOf add both kinds together. Who can be picked and what neighbours chose is
 * worked out once for a day and then kept in memory. FirstOpenDay is the border that PointsOf and
 * isRainedOut obey: nothing of that day or later is told.
 */
#include "service/today/OnePick.h"

#include "cards/tables/PlayerStatTBL.h"
#include "runtime/base/Random.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"
#include "service/today/BoxScore.h"

namespace Service::OnePick {
namespace {
// The primary key allows an account one pick a day, which lets a new choice replace the old one.
// The index serves the queries that ask for all picks of a day.
const Schema picks("onePicks", {"CREATE TABLE onePick (account INTEGER, day INTEGER, player INTEGER NOT NULL,"
                                " PRIMARY KEY (account, day)) WITHOUT ROWID;"
                                "CREATE INDEX onePicksOfDay ON onePick (day)"});

DateTime DateOf(int day) { return DateTime{day * TimeSpan::perDay}; }

// Most people like the best, and those who did well just now.
int PopularityOf(int cardTID, int lastPoints) {
    constexpr int unknown = 55, weightOfForm = 5;
    auto ratings = PlayerStatTBL::GetData(cardTID);
    const int fame = std::max(1, ratings ? ratings->overall - unknown : 1);
    // An overall of 75 gives 20 * 20 = 400, and 30 points in the last game add 150. Fame is at
    // least 1, so nobody has a weight of zero.
    return fame * fame + weightOfForm * std::max(0, lastPoints);
}

std::map<int, int> FindPlayers(int day) {
    const auto& last = League::BoxScores(day - 1);
    std::map<int, int> players;
    // With midnight as now no game has begun, so none is called off yet and the list doesn't give
    // away the rain.
    for (auto& game : League::Games(DateOf(day), DateOf(day)))
        for (int club : game.clubs)
            for (auto& starter : League::Lineup(club, game.start)) {
                const int playerTID = PlayerTBL::GetData(starter.cardTID)->playerTID;
                // Whoever has no line for the day before, such as a pitcher who didn't begin,
                // counts as having 0 points.
                auto line = std::ranges::find(last, playerTID, &League::BoxLine::playerTID);
                players[playerTID] = PopularityOf(starter.cardTID, line == last.end() ? 0 : line->points);
            }
    return players;
}

std::map<int, int> DrawNeighbours(int day) {
    constexpr float pickOnADay = 0.85f;
    std::map<int, int> drawn;
    auto& players = PlayersOf(day);
    for (auto& neighbour : NeighbourTBL::GetDatas()) {
        // Day and account each have their own bits of the seed, so one neighbour's pick doesn't
        // depend on how many others there are.
        Random mind(uint64_t(day) << 32 | uint64_t(neighbour.accountID), "neighbours' picks");
        if (players.empty() || !mind.Chance(pickOnADay)) continue;
        // Pick gives an index weighted by popularity: a player with 400 is chosen four times as
        // often as one with 100.
        const int choice = mind.Pick(players, [](auto& each) { return each.second; });
        drawn[neighbour.accountID] = std::next(players.begin(), choice)->first;
    }
    return drawn;
}

// Whom they believe in that day, by account.
const std::map<int, int>& NeighboursOf(int day) {
    static std::map<int, std::map<int, int>> days;
    auto [known, isNew] = days.try_emplace(day);
    if (isNew) known->second = DrawNeighbours(day);
    return known->second;
}
}  // namespace

// Until ten minutes after midnight this is still yesterday, so last night's points come out only
// then.
int FirstOpenDay() { return int(League::DayAt(Day::Now()).ticks / TimeSpan::perDay); }

const std::map<int, int>& PlayersOf(int day) {
    static std::map<int, std::map<int, int>> days;
    auto [known, isNew] = days.try_emplace(day);
    if (isNew) known->second = FindPlayers(day);
    return known->second;
}

std::map<int, int> PickCounts(Session& player, int day) {
    std::map<int, int> counts;
    for (auto& [account, picked] : NeighboursOf(day)) ++counts[picked];
    for (auto [picked, people] :
         player.store().Rows<int, int>("SELECT player, count(*) FROM onePick WHERE day = ? GROUP BY player", day))
        counts[picked] += people;
    return counts;
}

std::map<int, int> PicksOf(Session& player, int monday) {
    std::map<int, int> picked;
    for (auto [day, playerTID] :
         player.store().Rows<int, int>("SELECT day, player FROM onePick WHERE account = ? AND day >= ? AND day < ?",
                                       player.account, monday, monday + daysAWeek))
        picked[day] = playerTID;
    return picked;
}

bool isRainedOut(int day, int playerTID) {
    // Those who can be picked come from the lineups, so if one of them has no line on a day that
    // is over, his game was called off. A playerTID of 0, for no pick, is never rained out.
    return day < FirstOpenDay() && playerTID &&
           !std::ranges::count(League::BoxScores(day), playerTID, &League::BoxLine::playerTID);
}

int PointsOf(int day, int playerTID) {
    // BoxScores would play an open day to its end, so this check must come first or the result
    // would be known early.
    if (day >= FirstOpenDay()) return 0;
    auto& lines = League::BoxScores(day);
    auto line = std::ranges::find(lines, playerTID, &League::BoxLine::playerTID);
    return line == lines.end() ? 0 : line->points;
}

int Ranking::RankOf(int64_t account) const {
    auto found = std::ranges::find(*this, account, &Ranked::account);
    return found == end() ? 0 : found->rank;
}

Ranking RankingOf(Session& player, int monday, int endDay) {
    std::map<int, int> points;
    for (int day = monday; day < endDay; ++day) {
        // Adding 0 points makes an entry too, so whoever picked without luck is ranked as well.
        for (auto& [account, picked] : NeighboursOf(day)) points[account] += PointsOf(day, picked);
        for (auto [account, picked] :
             player.store().Rows<int, int>("SELECT account, player FROM onePick WHERE day = ?", day))
            points[account] += PointsOf(day, picked);
    }
    Ranking ranking;
    for (auto& [account, sum] : points) ranking.push_back({account, sum});
    std::ranges::stable_sort(ranking, std::greater(), &Ranked::points);
    for (size_t i = 0; i < ranking.size(); ++i) {
        // Equal points share a rank and the next one skips: 30, 20, 20, 10 become 1, 2, 2, 4. The
        // stable sort leaves equals in the order of their accounts, as the map had them.
        const bool isLevel = i && ranking[i].points == ranking[i - 1].points;
        ranking[i].rank = isLevel ? ranking[i - 1].rank : int(i) + 1;
    }
    return ranking;
}
}  // namespace Service::OnePick
