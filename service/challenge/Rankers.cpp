#include "service/challenge/Rankers.h"

#include "account/UserLevelTBL.h"
#include "service/account/Experience.h"
#include "service/account/Names.h"
#include "service/challenge/Candidates.h"
#include "service/challenge/Crowd.h"
#include "service/matches/KeptMatches.h"
#include "service/neighbours/Career.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Challenge {
namespace {
constexpr int week = 7;
constexpr int rankersOfAWeek = 6;  // the last day of a season has none
constexpr int weeksToCatchUp = 10;

const Schema rankers(
    "breakerRankers",
    {"CREATE TABLE breakerSeason (number INTEGER PRIMARY KEY, start INTEGER NOT NULL)",
     "CREATE TABLE breakerRanker (uid INTEGER PRIMARY KEY, season INTEGER NOT NULL, day INTEGER NOT NULL,"
     " account INTEGER NOT NULL, level INTEGER NOT NULL, name TEXT NOT NULL, goalType INTEGER NOT NULL,"
     " goalPoint INTEGER NOT NULL, totalPoint INTEGER NOT NULL DEFAULT 0,"
     " totalCount INTEGER NOT NULL DEFAULT 0, isClosed INTEGER NOT NULL DEFAULT 0, team BLOB)",
     "CREATE INDEX breakerRankerDay ON breakerRanker (day) WHERE NOT isClosed"});

// How the store keeps a team.
struct KeptTeam : Ladder::Entrant {
    WIRE(team.teamName, team.userID, team.teamTID, team.wear, team.emblemTID, team.starter, players, staff, decks)
};

int ThursdayBefore(int day) {
    constexpr int thursday = 4;
    const int weekDay = DateTime{day * TimeSpan::perDay}.dayOfWeek();
    return day - (weekDay + week - thursday) % week;
}

// Until his day is over he is shown as he is now, and the goal is reckoned.
std::vector<Ranker> Read(Session& player, const std::string& which, auto... values) {
    std::vector<Ranker> found;
    for (auto& row : player.store().Rows<int, int, int, int, int, std::string, int, int, int, int, bool>(
             "SELECT uid, season, day, account, level, name, goalType, goalPoint, totalPoint, totalCount, isClosed"
             " FROM breakerRanker WHERE " +
                 which,
             values...)) {
        Ranker& ranker = found.emplace_back();
        std::tie(ranker.uid, ranker.season, ranker.day, ranker.account, ranker.level, ranker.name, ranker.goalType,
                 ranker.goalPoint, ranker.totalPoint, ranker.totalCount, ranker.isClosed) = row;
        if (ranker.isClosed) continue;
        ranker.goalPoint = GoalPointOf(ranker.day, ranker.account, ranker.goalType);
        ranker.name = Names::Of(player.store(), ranker.account);
    }
    return found;
}

// One of the best has the last day.
void Invite(Session& player, Candidates& candidates, const Season& season) {
    std::vector<int> free;
    for (int day = 1; day <= rankersOfAWeek; ++day) free.push_back(season.number * 10 + day);
    for (auto [uid] :
         player.store().Rows<int>("SELECT uid FROM breakerRanker WHERE uid BETWEEN ? AND ?", free.front(), free.back()))
        std::erase(free, uid);
    if (free.empty()) return;
    for (int account : candidates.Choose(season, free.size())) {
        const int uid = free.back(), day = season.start + uid % 10 - 1;
        player.store().Run(
            "INSERT INTO breakerRanker (uid, season, day, account, level, name, goalType, goalPoint)"
            " VALUES (?, ?, ?, ?, 0, '', ?, 0)",
            uid, season.number, day, account, GoalTypeOf(day));
        free.pop_back();
    }
}

// Who has no team any more can't come.
void FreezeTeams(Session& player, Candidates& candidates, const Season& season) {
    for (auto& ranker : RankersOf(player, season.number))
        if (!candidates.hasTeam(ranker.account))
            player.store().Run("DELETE FROM breakerRanker WHERE uid = ?", ranker.uid);
    Invite(player, candidates, season);
    for (auto& ranker : RankersOf(player, season.number)) {
        const KeptTeam team{Ladder::Entrant::Of(player, ranker.account, 0)};
        player.store().Run("UPDATE breakerRanker SET team = CAST(? AS BLOB) WHERE uid = ?", KeptMatches::Stored(team),
                           ranker.uid);
    }
}

void Open(Session& player, Candidates& candidates, const Season& season) {
    player.store().Run("INSERT INTO breakerSeason (number, start) VALUES (?, ?)", season.number, season.start);
    Invite(player, candidates, season);
    Invite(player, candidates, {season.number + 1, season.start + week});
}

std::optional<Season> Latest(Session& player, int day) {
    for (auto [number, start] : player.store().Rows<int, int>(
             "SELECT number, start FROM breakerSeason WHERE start <= ? ORDER BY number DESC LIMIT 1", day))
        return Season{number, start};
    return {};
}
}  // namespace

Season Now(Session& player) {
    const int today = Day::Today();
    if (auto running = Latest(player, today); running && today < running->start + week) return *running;
    Neighbours::MoveIn(player);
    // A clock that was set back to before the first season waits for it.
    if (auto first = player.store().Value<int>("SELECT start FROM breakerSeason WHERE number = 1"); first > today)
        return {1, *first};
    Season season = Latest(player, today).value_or(Season{0, ThursdayBefore(today) - week});
    // Somebody who was away for a year hears of the last weeks only; the others had no rankers.
    const int unseen = (today - season.start) / week - weeksToCatchUp;
    if (unseen > 0) {
        season.number += unseen;
        season.start += unseen * week;
    }
    Candidates candidates(player);
    while (season.start + week <= today) Open(player, candidates, season = {season.number + 1, season.start + week});
    player.store().Run("UPDATE breakerRanker SET team = NULL WHERE team IS NOT NULL AND season < ?", season.number);
    FreezeTeams(player, candidates, season);
    return season;
}

std::vector<Season> PastSeasons(Session& player, const Season& now, int64_t from, int most) {
    std::vector<Season> past;
    for (auto [number, start] : player.store().Rows<int, int>(
             "SELECT number, start FROM breakerSeason WHERE number < ? ORDER BY number DESC LIMIT ? OFFSET ?",
             now.number, most, from))
        past.push_back({number, start});
    return past;
}

std::vector<Ranker> RankersOf(Session& player, int season) {
    return Read(player, "uid BETWEEN ?1 * 10 AND ?1 * 10 + 9 ORDER BY uid", season);
}

std::optional<Ranker> FindRanker(Session& player, int uid) {
    auto found = Read(player, "uid = ?", uid);
    return found.empty() ? std::nullopt : std::optional(found.front());
}

std::vector<Ranker> DaysToClose(Session& player) {
    return Read(player, "NOT isClosed AND day < ? ORDER BY day", Day::Today());
}

void ReopenDays(Session& player) {
    player.store().Run(
        "UPDATE breakerRanker SET isClosed = 0 WHERE isClosed AND day >= ?"
        " AND uid NOT IN (SELECT ranker FROM breakerResult)",
        Day::Today());
}

int LevelOf(Session& player, const Ranker& ranker) {
    if (!Neighbours::isOne(ranker.account))
        return ranker.isClosed ? ranker.level : UserLevelTBL::GetLevel(Experience::Of(player, ranker.account));
    const DateTime dayEnd{(ranker.day + 1) * TimeSpan::perDay};
    const auto& career = Neighbours::Career::Of(player.store(), ranker.account);
    return UserLevelTBL::GetLevel(career.ExperienceAt(std::min(dayEnd, Day::Now())));
}

void Close(Session& player, const Ranker& ranker) {
    const int level = Neighbours::isOne(ranker.account) ? 0 : LevelOf(player, ranker);
    player.store().Run(
        "UPDATE breakerRanker SET isClosed = 1, goalPoint = ?, totalPoint = ?, totalCount = ?, level = ?, name = ?"
        " WHERE uid = ?",
        ranker.goalPoint, ranker.totalPoint, ranker.totalCount, level, ranker.name, ranker.uid);
}

Ladder::Entrant TeamOf(Session& player, const Ranker& ranker) {
    auto team = player.store().Value<std::string>("SELECT team FROM breakerRanker WHERE uid = ? AND team IS NOT NULL",
                                                  ranker.uid);
    if (!team) return Ladder::Entrant::Of(player, ranker.account, 0);
    return KeptMatches::Restored<KeptTeam>(*team);
}

std::vector<DayOfNeighbour> DaysOfNeighbours(Store& store) {
    std::vector<DayOfNeighbour> days;
    for (auto [day, account] :
         store.Rows<int, int>("SELECT day, account FROM breakerRanker WHERE account > ?", Neighbours::firstAccount))
        days.push_back({day, account});
    return days;
}

std::vector<Honoured> MostInvited(Session& player, const Season& now, int most) {
    std::vector<Honoured> best;
    for (auto [account, seasons] : player.store().Rows<int, int>(
             "SELECT account, count(*) AS seasons FROM breakerRanker WHERE season < ? GROUP BY account"
             " ORDER BY seasons DESC, max(season) DESC, account LIMIT ?",
             now.number, most))
        best.push_back({account, seasons});
    return best;
}
}  // namespace Service::Challenge
