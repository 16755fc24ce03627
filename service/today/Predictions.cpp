#include "service/today/Predictions.h"

#include "facts/today/TodayModeTables.h"
#include "runtime/base/Random.h"
#include "service/missions/Missions.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"
#include "service/social/Mail.h"

namespace Service::Predictions {
namespace {
const Schema predictions(
    "predictions",
    {"CREATE TABLE IF NOT EXISTS prediction (account INTEGER, day INTEGER, match INTEGER, club INTEGER NOT NULL,"
     " isSettled INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, day, match)) WITHOUT ROWID",
     "ALTER TABLE prediction ADD COLUMN isTold INTEGER NOT NULL DEFAULT 0; UPDATE prediction SET isTold = isSettled;"
     " CREATE TABLE begunDay (day INTEGER PRIMARY KEY)"});

void Begin(Session& player, int day) { player.store().Run("INSERT OR IGNORE INTO begunDay (day) VALUES (?)", day); }

std::vector<League::Game> GamesOf(int day) {
    const DateTime date{day * TimeSpan::perDay};
    return League::Games(date, date + TimeSpan::FromDays(1));
}

bool isVoid(const Prediction& call, const std::vector<League::Game>& games) {
    return games.at(size_t(call.match - 1)).isCalledOff();
}

// For all games of that day that he has called, or not at all: a draw is a miss. A call on a game that was called off
// counts neither way.
Row<TodayModeLivePredictRewardData> RewardFor(const std::vector<Prediction>& called,
                                              const std::vector<League::Game>& games) {
    int right = 0;
    for (auto& call : called) {
        if (isVoid(call, games)) continue;
        if (games.at(size_t(call.match - 1)).winner() != call.club) return {};
        ++right;
    }
    return TodayModeLivePredictRewardTBL::GetData(right);
}

void Pay(Session& player, int day) {
    if (auto reward = RewardFor(OfDay(player, day), GamesOf(day)))
        Mail::Send(player, Mail::From::Calls, reward->rewardItemTID, reward->rewardCount);
    player.store().Run("UPDATE prediction SET isSettled = 1 WHERE account = ? AND day = ?", player.account, day);
    Begin(player, day);
}

void Tell(Session& player, int day) {
    const auto games = GamesOf(day);
    const auto called = OfDay(player, day);
    player.store().Run("UPDATE prediction SET isTold = 1 WHERE account = ? AND day = ?", player.account, day);
    if (called.empty()) return;
    Net::E_TODAY_LIVE_PREDICT_HIT_RESULT result;
    if (auto reward = RewardFor(called, games)) {
        result.itemTID = reward->rewardItemTID;
        result.itemCount = reward->rewardCount;
    }
    for (auto& game : games)
        result.games.push_back(
            {game.number, game.isCalledOff(), game.home(), game.lines[1].runs(), game.away(), game.lines[0].runs()});
    for (auto& call : called)
        if (!isVoid(call, games))
            result.predictions.push_back(
                {call.match, call.club, games.at(size_t(call.match - 1)).winner() == call.club});
    player.Send(result);
}
}  // namespace

std::vector<Prediction> OfDay(Session& player, int day) {
    std::vector<Prediction> called;
    for (auto& [match, club] : player.store().Rows<int, int>(
             "SELECT match, club FROM prediction WHERE account = ? AND day = ? AND club", player.account, day))
        called.push_back({match, club});
    return called;
}

League::Hours HoursNow(Session& player) {
    auto hours = League::HoursAt(Day::Now());
    if (hours.status == Today::LiveMatchStatus::Predictable &&
        player.store().Value<int>("SELECT 1 FROM begunDay WHERE day BETWEEN ?1 AND ?1 + ?2", Day::Today(),
                                  Day::mostDaysAhead)) {
        hours.status = Today::LiveMatchStatus::MatchProgress;
        hours.secondsLeft = Day::SecondsLeft() + 1;
    }
    return hours;
}

bool isOpen(Session& player) { return HoursNow(player).status == Today::LiveMatchStatus::Predictable; }

void NoteDay(Session& player) {
    const bool isBegun = League::HoursAt(Day::Now()).status == Today::LiveMatchStatus::MatchProgress;
    Begin(player, isBegun ? Day::Today() : Day::Today() - 1);
}

// It counts for missions once a game, however often he changes his mind.
void Set(Session& player, int day, int match, int club) {
    auto& store = player.store();
    const bool isKnown = bool(store.Value<int>("SELECT 1 FROM prediction WHERE account = ? AND day = ? AND match = ?",
                                               player.account, day, match));
    if (isKnown)
        store.Run("UPDATE prediction SET club = ? WHERE account = ? AND day = ? AND match = ?", club, player.account,
                  day, match);
    if (isKnown || !club) return;
    store.Run("INSERT INTO prediction (account, day, match, club) VALUES (?, ?, ?, ?)", player.account, day, match,
              club);
    Missions::Count(player, MissionType::PredictGame);
}

// The neighbours have called every game before he looks, and more of them believe in one club than in the other.
int Believers(Session& player, const League::Game& game, int club) {
    const int day = int(game.start.ticks / TimeSpan::perDay);
    Random chance(uint64_t(day) * 100 + uint64_t(game.number), "believers");
    const float shareAtHome = chance.Float(0.25f, 0.75f);
    int believers = *player.store().Value<int>(
        "SELECT count(*) FROM prediction WHERE day = ? AND match = ? AND club = ?", day, game.number, club);
    for (size_t i = 0; i < NeighbourTBL::GetDatas().size(); ++i)
        believers += (chance.Chance(shareAtHome) ? game.home() : game.away()) == club;
    return believers;
}

void PayFinishedDays(Session& player) {
    for (auto& [day] : player.store().Rows<int>(
             "SELECT DISTINCT day FROM prediction WHERE account = ? AND NOT isSettled AND day < ? ORDER BY day",
             player.account, Day::Today()))
        Pay(player, day);
}

void TellOfPaidDays(Session& player) {
    for (auto& [day] : player.store().Rows<int>(
             "SELECT DISTINCT day FROM prediction WHERE account = ? AND isSettled AND NOT isTold ORDER BY day",
             player.account))
        Tell(player, day);
}
}  // namespace Service::Predictions
