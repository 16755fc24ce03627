#include "service/ladder/Ladder.h"

#include "service/ladder/Rivals.h"
#include "service/ladder/Settlement.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"

namespace Service::Ladder {
namespace {
const Schema standings("ladders",
                       {"CREATE TABLE ladderClock (id INTEGER PRIMARY KEY CHECK (id = 1), season INTEGER NOT NULL);"
                        "CREATE TABLE ladderSeason (ladder INTEGER, season INTEGER, account INTEGER,"
                        " points INTEGER NOT NULL, win INTEGER NOT NULL, draw INTEGER NOT NULL, lose INTEGER NOT NULL,"
                        " forfeit INTEGER NOT NULL, winRow INTEGER NOT NULL, loseRow INTEGER NOT NULL,"
                        " bestRow INTEGER NOT NULL, PRIMARY KEY (ladder, season, account)) WITHOUT ROWID",
                        // By how much the number of a season is higher than that of its week.
                        "ALTER TABLE ladderClock ADD COLUMN ahead INTEGER NOT NULL DEFAULT 0",
                        // The season that ended last, and how many weeks the clock lagged behind then.
                        "ALTER TABLE ladderClock ADD COLUMN ended INTEGER NOT NULL DEFAULT 0;"
                        "ALTER TABLE ladderClock ADD COLUMN lag INTEGER NOT NULL DEFAULT 0"});

using Neighbours::Week;

int SeasonOf(DateTime time) { return Week::At(time).number + 1; }
DateTime BeginOf(int number) { return Week::BeginOf(number - 1); }

// By how much the clock lags behind the time that has passed. In whole weeks, so that Mondays stay Mondays.
int LagOf(Store& store) { return -int(std::lround(DaysAhead(store) / 7.0)); }

// A machine that was started with a clock far ahead has let weeks pass that never were. Once the clock lags behind
// them, nobody has lost points by them.
void GiveBackFalseWeeks(Session& player, int season, int lag) {
    for (auto [ended, lagThen] : player.store().Rows<int, int>("SELECT ended, lag FROM ladderClock")) {
        if (!ended || lag <= lagThen) continue;
        Settlement::GiveBack(player, ended, season, std::min(lag - lagThen, season - ended));
        player.store().Run("UPDATE ladderClock SET ended = 0");
    }
}

// The game asks anew once no time is left: until the season is over there is always a second.
Season SeasonAt(int number, int ahead, DateTime present) {
    const int64_t within = std::clamp<int64_t>((present - BeginOf(number - ahead)).ticks, 0, Week::ticks);
    return {.number = number,
            .remainSec = int((Week::ticks - within) / TimeSpan::perSecond) + 1,
            .week = {number - ahead - 1, double(within) / double(Week::ticks)}};
}
}  // namespace

LadderType TypeOf(uint8_t code) {
    if (code != +LadderType::Action && code != +LadderType::Highlight) throw Refusal{E_VERSUS_IS_UNABLE};
    return LadderType(code);
}

Season Now(Session& player) {
    Neighbours::MoveIn(player);  // they are on the ladders too
    auto& store = player.store();
    int kept = 0, ahead = 0;
    for (auto row : store.Rows<int, int>("SELECT season, ahead FROM ladderClock")) std::tie(kept, ahead) = row;
    const int lag = LagOf(store);
    GiveBackFalseWeeks(player, kept, lag);
    // A clock that is wrong for a visit ends no season: the weeks of the ladders go by the time that has passed.
    const DateTime present = Day::Now() + TimeSpan{lag * Week::ticks};
    const int thisWeek = SeasonOf(present);
    // A clock that was far ahead has ended all seasons up to then. The last one goes on in this week.
    if ((BeginOf(kept - ahead) - present).totalDays() > Day::mostDaysAhead) {
        ahead = kept - thisWeek;
        store.Run("UPDATE ladderClock SET ahead = ?", ahead);
    }
    const int now = thisWeek + ahead;
    if (now <= kept) return SeasonAt(kept, ahead, present);
    if (kept) Settlement::Close(player, SeasonAt(kept, ahead, present), now);
    store.Run("INSERT OR REPLACE INTO ladderClock (id, season, ahead, ended, lag) VALUES (1, ?, ?, ?, ?)", now, ahead,
              kept, lag);
    return SeasonAt(now, ahead, present);
}

Season Before(const Season& season) { return {.number = season.number - 1, .week = {season.week.number - 1}}; }

std::optional<Standing> Find(Session& player, int64_t account, LadderType ladder, int season) {
    for (auto& row : player.store().Rows<int, int, int, int, int, int, int, int>(
             "SELECT points, win, draw, lose, forfeit, winRow, loseRow, bestRow FROM ladderSeason"
             " WHERE ladder = ? AND season = ? AND account = ?",
             ladder, season, account))
        return std::apply([](auto... columns) { return Standing{columns...}; }, row);
    return {};
}

void Save(Session& player, int64_t account, LadderType ladder, int season, const Standing& standing) {
    player.store().Run(
        "INSERT OR REPLACE INTO ladderSeason (ladder, season, account, points, win, draw, lose, forfeit, winRow,"
        " loseRow, bestRow) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        ladder, season, account, standing.points, standing.win, standing.draw, standing.lose, standing.forfeit,
        standing.winRow, standing.loseRow, standing.bestRow);
}

std::map<int, Standing> Seasons(Session& player, LadderType ladder) {
    std::map<int, Standing> seasons;
    for (auto [season] : player.store().Rows<int>("SELECT season FROM ladderSeason WHERE ladder = ? AND account = ?",
                                                  ladder, player.account))
        seasons[season] = *Find(player, player.account, ladder, season);
    return seasons;
}
}  // namespace Service::Ladder
