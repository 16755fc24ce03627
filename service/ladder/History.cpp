/*
 * Keeps the ladder games in the store, a row for each game as one account saw it, and reads them
 * back as pages, counts, latest opponents and totals of neighbours. Add writes the rows; a higher
 * id means a later game, so the newest come first by id and not by date, which hangs on the clock.
 * A neighbour's totals are worked out from the rows of the players he met, by turning result and
 * points around. Neighbours are known by account numbers above Neighbours::firstAccount.
 */
#include "service/ladder/History.h"

#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"

namespace Service::Ladder::History {
// `result` is an Outcome, `played` an OLE date.
static const Schema games(
    "ladderGames",
    {"CREATE TABLE ladderGame (id INTEGER PRIMARY KEY, account INTEGER NOT NULL, ladder INTEGER NOT NULL,"
     " season INTEGER NOT NULL, isHome INTEGER NOT NULL, opponent INTEGER NOT NULL, opponentTeam INTEGER NOT NULL,"
     " opponentName TEXT NOT NULL, awayScore INTEGER NOT NULL, homeScore INTEGER NOT NULL, result INTEGER NOT NULL,"
     " points INTEGER NOT NULL, played REAL NOT NULL);"
     "CREATE INDEX ladderGamesOfAccount ON ladderGame (account, ladder, season)",
     "CREATE INDEX ladderGamesOfSeason ON ladderGame (season, ladder, opponent)"});

std::vector<Game> Page(Session& player, LadderType ladder, int season, int size, int page) {
    std::vector<Game> found;
    // Page 1 skips nothing; with a size of 20, page 3 skips 40 games and gives the 41st to the
    // 60th newest. A page past the end is empty.
    for (auto& [isHome, opponent, team, name, awayScore, homeScore, result, points, played] :
         player.store().Rows<uint8_t, int, int, std::string, int16_t, int16_t, uint8_t, int, double>(
             "SELECT isHome, opponent, opponentTeam, opponentName, awayScore, homeScore, result, points, played"
             " FROM ladderGame WHERE account = ? AND ladder = ? AND season = ? ORDER BY id DESC LIMIT ? OFFSET ?",
             player.account, ladder, season, size, size * (page - 1)))
        found.push_back({.isHome = isHome,
                         .userKey = opponent,
                         .teamTID = team,
                         .name = name,
                         .awayScore = awayScore,
                         .homeScore = homeScore,
                         .result = result,
                         .getPoint = points,
                         .matchTime = DateTime::FromOle(played)});
    return found;
}

int Count(Session& player, LadderType ladder, int season) {
    // count(*) gives a row even when no game fits, so there is always a value to take, 0 at the
    // least.
    return *player.store().Value<int>("SELECT count(*) FROM ladderGame WHERE account = ? AND ladder = ? AND season = ?",
                                      player.account, ladder, season);
}

std::vector<int> LastOpponents(Session& player, LadderType ladder, int count) {
    std::vector<int> opponents;
    // Rows are counted and not clubs: a rival met twice in the last three games is in the list
    // twice. The season isn't asked for.
    for (auto [opponent] : player.store().Rows<int>(
             "SELECT opponent FROM ladderGame WHERE account = ? AND ladder = ? ORDER BY id DESC LIMIT ?",
             player.account, ladder, count))
        opponents.push_back(opponent);
    return opponents;
}

// Who sets his clock back finds the matches of later days counted.
int AgainstNeighboursToday(Session& player, LadderType ladder) {
    // An OLE date counts days, with the time of day as the fraction. If today is 45000.0, a game
    // at noon has 45000.5 and is counted, while one from yesterday evening at 44999.8 is not.
    const DateTime today = Day::Now().date();
    return *player.store().Value<int>(
        "SELECT count(*) FROM ladderGame WHERE account = ? AND ladder = ? AND opponent > ? AND played BETWEEN ? AND ?",
        player.account, ladder, Neighbours::firstAccount, today.toOle(),
        (today + TimeSpan::FromDays(Day::mostDaysAhead)).toOle());
}

// What one wins the other loses.
static std::map<int, Met> MeetingsThat(Session& player, const std::string& condition, auto... values) {
    // Lost is counted into `win` and Won into `lose`, and the points change their sign. If players
    // lost twice to a neighbour and beat him once, for -10, -8 and 12 points, he has 2 wins, 1
    // loss and 6 points. No account is asked for, so the games of all players in the store add up.
    // A neighbour nobody met has no entry.
    std::map<int, Met> met;
    // The first four parameters are bound here. The first of `values` must be the ladder, for ?5,
    // and `condition` goes on from ?6. It becomes part of the statement itself, so it must be
    // fixed text with its values bound.
    for (auto [neighbour, won, drawn, lost, points] : player.store().Rows<int, int, int, int, int>(
             "SELECT opponent, sum(result = ?1), sum(result = ?2), sum(result = ?3), -sum(points) FROM ladderGame"
             " WHERE opponent > ?4 AND ladder = ?5 AND " +
                 condition + " GROUP BY opponent",
             Outcome::Lost, Outcome::Drawn, Outcome::Won, Neighbours::firstAccount, values...))
        met[neighbour] = {won, drawn, lost, points};
    return met;
}

std::map<int, Met> MetNeighbours(Session& player, LadderType ladder, int season) {
    return MeetingsThat(player, "season = ?6", ladder, season);
}

std::map<int, Met> MetNeighbours(Session& player, LadderType ladder, DateTime until) {
    // Games played exactly at `until` still count.
    return MeetingsThat(player, "played <= ?6", ladder, until.toOle());
}

void Add(Session& player, int64_t account, LadderType ladder, int season, const Game& game) {
    // The row belongs to `account`, which the caller names apart from the session. The time is
    // taken from Day::Now, and the game's own matchTime is not looked at.
    player.store().Run(
        "INSERT INTO ladderGame (account, ladder, season, isHome, opponent, opponentTeam, opponentName, awayScore,"
        " homeScore, result, points, played) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        account, ladder, season, game.isHome, game.userKey, game.teamTID, game.name, game.awayScore, game.homeScore,
        game.result, game.getPoint, Day::Now().toOle());
}
}  // namespace Service::Ladder::History
