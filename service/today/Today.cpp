#include "modes/today/TodayModeTables.h"
#include "protocol/packets/TodayPackets.h"
#include "service/missions/Missions.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"
#include "service/today/League.h"

namespace Service {
namespace {
using Today::LiveMatchStatus;

const Schema predictions(
    "predictions",
    {"CREATE TABLE IF NOT EXISTS prediction (account INTEGER, day INTEGER, match INTEGER, club INTEGER NOT NULL,"
     " isSettled INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, day, match)) WITHOUT ROWID"});

// The league plays all year.
Net::TODAY_STATUS Status() {
    DateTime now = Day::Now();
    auto hours = League::HoursAt(now);
    return {now, hours.week, +hours.status, hours.secondsLeft, +Today::SeasonStatus::Start};
}

std::vector<std::tuple<int, int>> Predictions(Session& player, int day) {
    return player.store().Rows<int, int>("SELECT match, club FROM prediction WHERE account = ? AND day = ?",
                                         player.account, day);
}

// Tells how the predictions of that day came out, and pays for those that were right.
void Settle(Session& player, int day) {
    DateTime date{day * TimeSpan::perDay};
    auto games = League::Games(date, Day::Now());
    Net::E_TODAY_LIVE_PREDICT_HIT_RESULT result;
    for (auto& game : games)
        result.games.push_back(
            {game.number, false, game.home(), game.lines[1].runs(), game.away(), game.lines[0].runs()});
    int hits = 0;
    for (auto& [match, club] : Predictions(player, day)) {
        bool isHit = games.at(size_t(match - 1)).winner() == club;
        result.predictions.push_back({match, club, isHit});
        hits += isHit;
    }
    if (auto reward = TodayModeLivePredictRewardTBL::GetData(hits)) {
        result.itemTID = reward->rewardItemTID;
        result.itemCount = reward->rewardCount;
        Mail::Send(player, Mail::From::League, result.itemTID, result.itemCount);
    }
    player.store().Run("UPDATE prediction SET isSettled = 1 WHERE account = ? AND day = ?", player.account, day);
    player.Send(result);
}

void SettleAll(Session& player) {
    bool isTodayOver = League::HoursAt(Day::Now()).status == LiveMatchStatus::Settlement;
    auto days = player.store().Rows<int>(
        "SELECT DISTINCT day FROM prediction WHERE account = ? AND NOT isSettled AND day < ? ORDER BY day",
        player.account, Day::Today() + isTodayOver);
    for (auto& [day] : days) Settle(player, day);
}

Net::TODAY_GAME::Team ToTeam(Session& player, const League::Game& game, size_t side) {
    int club = game.clubs[side];
    auto lineup = League::Lineup(club, game.start);
    auto pitcher = lineup.empty() ? nullptr : PlayerTBL::GetData(lineup[0].cardTID);
    int believers = *player.store().Value<int>(
        "SELECT count(*) FROM prediction WHERE day = ? AND match = ? AND club = ?", Day::Today(), game.number, club);
    return {club, pitcher ? pitcher->playerTID : 0, believers, game.lines[side].runs()};
}

std::vector<Net::TODAY_GAME> Games(Session& player) {
    std::vector<Net::TODAY_GAME> games;
    for (auto& game : League::Games(Day::Now(), Day::Now()))
        games.push_back({.gameKey = game.key,
                         .matchNumber = game.number,
                         .away = ToTeam(player, game, 0),
                         .home = ToTeam(player, game, 1),
                         .startTime = game.start,
                         .isMatchEnd = game.status == Today::GameStatus::MatchEnd,
                         .gameStatus = +game.status});
    return games;
}

const Handler lobbyStatus([](Session&, const Net::R_MAINSCENE_TODAYLIVE_STATUS&,
                             Net::A_MAINSCENE_TODAYLIVE_STATUS& answer) {
    answer = {Status()};
    return S_SUCCESS;
});
const Handler status([](Session& player, const Net::R_TODAY_LIVE_TIME_STATUS&, Net::A_TODAY_LIVE_TIME_STATUS& answer) {
    answer = {Status()};
    SettleAll(player);
    return S_SUCCESS;
});

const Handler lobbyGames([](Session& player, const Net::R_MAINSCENE_LIVE_PREDICT&,
                            Net::A_MAINSCENE_LIVE_PREDICT& answer) {
    answer.date = Day::Now().date();
    answer.games = Games(player);
    for (auto& [match, club] : Predictions(player, Day::Today())) answer.predictions.push_back({match, club});
    return S_SUCCESS;
});
const Handler games([](Session& player, const Net::R_TODAY_LIVE_PREDICT_MAIN&, Net::A_TODAY_LIVE_PREDICT_MAIN& answer) {
    answer.date = Day::Now().date();
    answer.games = Games(player);
    for (auto& [match, club] : Predictions(player, Day::Today()))
        answer.predictions.push_back({answer.games.at(size_t(match - 1)).gameKey, match, club});
    return S_SUCCESS;
});

// Before the first pitch, and for a club that plays there.
const Handler predict([](Session& player, const Net::R_TODAY_LIVE_PREDICT_TEAM_CHOICE& asked,
                         Net::A_TODAY_LIVE_PREDICT_TEAM_CHOICE& answer) {
    DateTime now = Day::Now();
    if (League::HoursAt(now).status != LiveMatchStatus::Predictable) return E_TODAYMODE_NOT_TIME_TO_CHOOSE;
    auto games = League::Games(now, now);
    size_t before = Predictions(player, Day::Today()).size();
    for (auto& chosen : asked.predictions) {
        auto game = std::ranges::find(games, chosen.matchNumber, &League::Game::number);
        if (game == games.end() || !std::ranges::count(game->clubs, chosen.teamGroupTID))
            return E_TODAYMODE_NOT_ONGOING_TEAM_MATCH;
        player.store().Run("INSERT OR REPLACE INTO prediction (account, day, match, club) VALUES (?, ?, ?, ?)",
                           player.account, Day::Today(), game->number, chosen.teamGroupTID);
        answer.predictions.push_back({game->key, game->number, chosen.teamGroupTID});
    }
    Missions::Count(player, MissionType::PredictGame, int(Predictions(player, Day::Today()).size() - before));
    return S_SUCCESS;
});

// Nobody can pick a player yet.
const Handler lobbyPick([](Session&, const Net::R_MAINSCENE_DAILY_ONE_PICK&, Net::A_MAINSCENE_DAILY_ONE_PICK&) {
    return S_SUCCESS;
});
const Handler pick([](Session&, const Net::R_TODAY_LIVE_ONE_PICK_MAIN&, Net::A_TODAY_LIVE_ONE_PICK_MAIN&) {
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
