/*
 * Works out a whole league from the date alone and stores no results. Schedule pairs the clubs of
 * a day, and Play replays each game from its own seed up to the moment asked for, so two looks at
 * one game agree. Standings and Meetings replay earlier days to their end through Games. HoursAt
 * divides the day into phases, and DayAt follows it in saying whose games count as today's.
 */
#include "service/today/League.h"

#include <algorithm>
#include <numeric>

#include "cards/tables/TeamGroupTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/season/league/RankingRules.h"
#include "facts/today/TodayModeTables.h"
#include "runtime/base/Random.h"

namespace Service::League {
namespace {
constexpr TimeSpan firstPitch = TimeSpan::Of(21, 30, 0), halfInning = TimeSpan::Of(0, 6, 0),
                   settling = TimeSpan::Of(0, 10, 0), day = TimeSpan::Of(24, 0, 0);
constexpr size_t regularInnings = 9, lastInning = 12;
// Twelve innings are 24 halves of 6 minutes, 144 in all, so from 21:30 the longest game ends at
// 23:54. Those who ask Games for finished days rely on this: they pass the next midnight as now.
static_assert(firstPitch.ticks + int64_t(lastInning) * 2 * halfInning.ticks < day.ticks, "a game ends on its day");

int Number(DateTime date) { return int(date.ticks / TimeSpan::perDay); }
DateTime SeasonStart(DateTime date) { return DateTime::Of(date.year(), 1, 1); }

void PlayHalf(Line& line, Line& defence, Random& chance) {
    constexpr std::array runsWeight{72, 15, 7, 4, 2};
    int runs = chance.Pick(runsWeight);
    line.innings.push_back(runs);
    line.hits += runs + chance.Pick(std::array{45, 40, 15});
    line.walks += chance.Pick(std::array{70, 25, 5});
    defence.errors += chance.Chance(0.06f);
}

bool isDecided(const Game& game) {
    auto& [away, home] = game.lines;
    // Asked after each half. After the top of the ninth or a later inning, a home club that leads
    // needn't bat; after the bottom any difference ends the game, and the twelfth ends it even
    // when level.
    if (away.innings.size() < regularInnings) return false;
    if (away.innings.size() > home.innings.size()) return home.runs() > away.runs();  // no bottom half then
    return home.runs() != away.runs() || home.innings.size() == lastInning;
}

// Gives each game of a day its own seed as long as there are fewer than 100; the text passed
// beside it tells the draw for rain from those for play.
uint64_t SeedOf(const Game& game) { return uint64_t(Number(game.start)) * 100 + uint64_t(game.number); }

// Nobody knows before the first pitch.
bool isRainedOut(const Game& game) {
    constexpr float rainyGames = 0.02f;
    return Random(SeedOf(game), "rain").Chance(rainyGames);
}

// As far as it is played until then.
void Play(Game& game, DateTime now) {
    if (game.start <= now && isRainedOut(game)) {
        game.status = Today::GameStatus::GameCancel;
        return;
    }
    // Each look starts again at the first half with the same seed, so a later one repeats the
    // earlier and adds to it. A half shows once it is over, the first at 21:36.
    Random chance(SeedOf(game), "league");
    for (DateTime end = game.start + halfInning; end <= now; end = end + halfInning) {
        bool isBottom = game.lines[0].innings.size() > game.lines[1].innings.size();
        PlayHalf(game.lines[isBottom], game.lines[!isBottom], chance);
        if (isDecided(game)) {
            game.status = Today::GameStatus::MatchEnd;
            return;
        }
    }
    if (game.start <= now) game.status = Today::GameStatus::DuringTheGame;
}

// Everybody meets everybody, and then again in the other ballpark: one club stays, the others walk around it.
std::vector<Game> Schedule(DateTime date) {
    auto clubs = TeamGroupTBL::GetListData();
    int count = int(clubs.size()), others = count - 1, round = Number(date);
    // Place 0 is the club that stays. With ten clubs and round 8, place 3 has clubs[1 + (2 + 8) %
    // 9] = clubs[2], and a day later clubs[3].
    auto clubAt = [&](int place) { return clubs[size_t(place ? 1 + (place - 1 + round) % others : 0)].teamGroupNo; };
    std::vector<Game> games;
    for (int i = 0; i < count / 2; ++i) {
        Game game{.number = i + 1, .clubs = {clubAt(i), clubAt(others - i)}, .start = date + firstPitch};
        // After as many days as there are others, the same two meet at the same i, but round /
        // others has grown by one, so home and away change.
        if ((round / others + i) % 2) std::swap(game.clubs[0], game.clubs[1]);
        game.key = date.Text("yyyyMMdd") + "-" + std::to_string(game.number);
        games.push_back(game);
    }
    return games;
}
}  // namespace

int Line::runs() const { return std::accumulate(innings.begin(), innings.end(), 0); }

int Game::winner() const {
    int lead = lines[1].runs() - lines[0].runs();
    return status != Today::GameStatus::MatchEnd || !lead ? 0 : clubs[lead > 0];
}

// Weeks change where the day number divides by 7, as in MondayOf. If a year begins on day 7k + 3,
// its first week has only four days, and day 7k + 7 begins week 2.
int WeekOfSeason(DateTime date) { return Number(date) / 7 - Number(SeasonStart(date)) / 7 + 1; }

Hours HoursAt(DateTime now) {
    using enum Today::LiveMatchStatus;
    DateTime today = now.date(), start = today + firstPitch, settled = today + settling, midnight = today + day;
    auto until = [&](Today::LiveMatchStatus status, DateTime then) {
        // The cast drops the fraction and the added second makes up for it, so 59.4 seconds become
        // 60 and the count doesn't run out early. While results settle, the week is yesterday's:
        // just after midnight on Monday it is still the old one.
        return Hours{status, int((then - now).totalSeconds()) + 1,
                     WeekOfSeason(status == Settlement ? today - day : today)};
    };
    if (now < settled) return until(Settlement, settled);
    return now < start ? until(Predictable, start) : until(MatchProgress, midnight);
}

DateTime DayAt(DateTime now) {
    return HoursAt(now).status == Today::LiveMatchStatus::Settlement ? now.date() - day : now.date();
}

std::vector<Game> Games(DateTime date, DateTime now) {
    auto games = Schedule(date.date());
    for (auto& game : games) Play(game, now);
    return games;
}

std::vector<Game> Meetings(const Game& game, size_t most) {
    std::vector<Game> meetings;
    DateTime first = SeasonStart(game.start);
    // Goes back from the day before to the first of January, so the newest comes first. A club has
    // one game a day, so checking the number between days is enough to stay within it.
    for (DateTime date = game.start.date() - day; date >= first && meetings.size() < most; date = date - day)
        for (auto& earlier : Games(date, date + day))
            if (!earlier.isCalledOff() && std::ranges::is_permutation(earlier.clubs, game.clubs))
                meetings.push_back(earlier);
    return meetings;
}

namespace {
// What a club did in all games so far.
struct Season {
    void Add(const Game& game, int side) {
        auto &own = game.lines[size_t(side)], &other = game.lines[size_t(!side)];
        int winner = game.winner();
        ++(winner == game.clubs[size_t(side)] ? win : winner ? lose : draw);
        hits += own.hits;
        inningsAtBat += int(own.innings.size());
        allowed += other.runs();
        inningsPitched += int(other.innings.size());
    }

    int win = 0, lose = 0, draw = 0;
    int hits = 0, inningsAtBat = 0, allowed = 0, inningsPitched = 0;
};

std::map<int, Season> SeasonUntil(DateTime date) {
    std::map<int, Season> clubs;
    // The bare subscript makes an empty entry, so that clubs are ranked even on the first of
    // January, when no day has been played.
    for (auto& club : TeamGroupTBL::GetListData()) clubs[club.teamGroupNo];
    for (DateTime played = SeasonStart(date); played < date; played = played + day)
        for (auto& game : Games(played, played + day))
            for (int side : {0, 1})
                if (!game.isCalledOff()) clubs[game.clubs[size_t(side)]].Add(game, side);
    return clubs;
}

std::vector<Standing> RankClubs(DateTime date) {
    auto clubs = SeasonUntil(date);
    MyClub::Season::TeamRanking ranking;
    for (auto& [club, season] : clubs) {
        auto team = MakeShared<MyClub::Season::TeamRankInfo>(club, 0);
        team->ApplyTeamRecord(season.win, season.lose, season.draw, 0);
        ranking.Add(team);
    }
    ranking.ApplyRanking();
    std::vector<Standing> standings;
    for (auto& team : ranking.teamRanks) {
        auto& season = clubs[team->teamID];
        // An inning at bat has three outs and walks don't count: 9 hits in 9 innings give 9 / (9 +
        // 27) = 0.25. The lower limits of 1 below prevent a division by zero before the first
        // game.
        int atBats = season.hits + 3 * season.inningsAtBat;
        standings.push_back({team->teamID, team->ranking, season.win, season.lose, season.draw,
                             float(season.allowed * 9) / float(std::max(season.inningsPitched, 1)),
                             float(season.hits) / float(std::max(atBats, 1))});
    }
    return standings;
}
}  // namespace

// Every look at one of the day's games asks for them.
const std::vector<Standing>& Standings(DateTime date) {
    // Only one day is kept. A call for another day replaces the vector behind a reference handed
    // out earlier, so copy what must last longer.
    static std::pair<DateTime, std::vector<Standing>> last;
    if (last.first != date.date()) last = {date.date(), RankClubs(date.date())};
    return last.second;
}

std::vector<Starter> Lineup(int club, DateTime date) {
    constexpr int pitcherTurn = 10, batters = 9;
    auto team = TeamListTBL::GetDataByYear(club, TodayModeDefineTBL::GetData(TodayModeDefine::ONEPICK_SEARCH_YEAR));
    if (!team) return {};
    std::vector<Starter> pitchers, lineup;
    for (auto& player : TodayModeLivePredictTeamLineUpTBL::GetDatas(team->teamTID)) {
        if (player.positionTID == PlayerPosition::SP)
            pitchers.push_back({player.cardTID, pitcherTurn, PlayerPosition::P});
        else if (player.positionTID < PlayerPosition::SP && player.order < batters)
            lineup.push_back({player.cardTID, pitcherTurn + 1 + player.order, player.positionTID});
    }
    // The pitchers take turns by the number of the day: of five, day 7 has the one at 7 % 5 = 2.
    // Without any, the lineup has batters only.
    if (!pitchers.empty()) lineup.insert(lineup.begin(), pitchers[size_t(Number(date)) % pitchers.size()]);
    return lineup;
}
}  // namespace Service::League
