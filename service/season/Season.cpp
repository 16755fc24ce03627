#include "service/season/Season.h"

#include "facts/season/SeasonRewardRules.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "service/server/Handler.h"

namespace Service::Season {
namespace {
// `stage` is a SeriesType.
const Schema seasons(
    "seasons",
    {"CREATE TABLE season (account INTEGER PRIMARY KEY, level INTEGER NOT NULL, team INTEGER NOT NULL,"
     " stage INTEGER NOT NULL, round INTEGER NOT NULL, isMatchOpen INTEGER NOT NULL, isPostSeason INTEGER NOT NULL,"
     " pennantRank INTEGER NOT NULL, seriesRank INTEGER NOT NULL);"
     "CREATE TABLE seasonGame (id INTEGER PRIMARY KEY, account INTEGER NOT NULL, stage INTEGER NOT NULL,"
     " round INTEGER NOT NULL, away INTEGER NOT NULL, home INTEGER NOT NULL, awayScore INTEGER NOT NULL,"
     " homeScore INTEGER NOT NULL, awayPitcher INTEGER NOT NULL, homePitcher INTEGER NOT NULL,"
     " UNIQUE (account, stage, round, home));"
     "CREATE TABLE seasonLevel (account INTEGER, level INTEGER, won INTEGER NOT NULL, played INTEGER NOT NULL,"
     " isFirstWinPaid INTEGER NOT NULL, PRIMARY KEY (account, level)) WITHOUT ROWID;"
     "CREATE TABLE seasonCareer (account INTEGER PRIMARY KEY, win INTEGER NOT NULL, draw INTEGER NOT NULL,"
     " lose INTEGER NOT NULL)",
     "ALTER TABLE season ADD COLUMN calendar INTEGER NOT NULL DEFAULT 0",
     "ALTER TABLE season ADD COLUMN hrDerbyIndex INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE season ADD COLUMN allStarIndex INTEGER NOT NULL DEFAULT 0"});

auto& Erasers() {
    static std::vector<void (*)(Session&)> erasers;
    return erasers;
}

void Publish(Session& player, const State& state, const MyClub::Season::TeamRankInfo& own) {
    player.store().Run(
        "UPDATE clubStanding SET seasonLevel = ?, seasonSeries = ?, round = ?, rank = ?, isPostSeason = ?, win = ?,"
        " draw = ?, lose = ? WHERE account = ?",
        state.level, state.stage, state.round, own.ranking, state.isPostSeason, own.winCount, own.drawCount,
        own.loseCount, player.account);
}

// Among clubs that haven't played, the player's is first: it goes to its rank, and the others move up.
void PutOwnClub(int rank, MyClub::Season::TeamRanking& ranking) {
    const auto first = ranking.teamRanks.begin();
    std::rotate(first, first + 1, first + std::clamp(rank, 1, int(ranking.teamRanks.size())));
    for (int place = 0; auto& team : ranking.teamRanks) team->ranking = ++place;
}
}  // namespace

Eraser::Eraser(void (*erase)(Session&)) { Erasers().push_back(erase); }

std::optional<State> Find(Session& player) {
    for (auto& row : player.store().Rows<int, int, SeriesType, int, bool, bool, int, int, int, int, int>(
             "SELECT level, team, stage, round, isMatchOpen, isPostSeason, pennantRank, seriesRank, calendar,"
             " hrDerbyIndex, allStarIndex FROM season WHERE account = ?",
             player.account))
        return std::apply([](auto... columns) { return State{columns...}; }, row);
    return {};
}

State Require(Session& player) {
    auto state = Find(player);
    if (!state) throw Refusal{E_SEASON_NEED_CREATE};
    return *state;
}

void Save(Session& player, const State& state) {
    player.store().Run(
        "INSERT OR REPLACE INTO season (account, level, team, stage, round, isMatchOpen, isPostSeason, pennantRank,"
        " seriesRank, calendar, hrDerbyIndex, allStarIndex) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        player.account, state.level, state.teamTID, state.stage, state.round, state.isMatchOpen, state.isPostSeason,
        state.pennantRank, state.seriesRank, state.calendar, state.hrDerbyIndex, state.allStarIndex);
    if (auto own = Standings(player, state).Find(state.teamTID)) Publish(player, state, *own);
}

void Erase(Session& player) {
    for (auto erase : Erasers()) erase(player);
    player.store().Run("DELETE FROM seasonGame WHERE account = ?", player.account);
    player.store().Run("DELETE FROM season WHERE account = ?", player.account);
    Publish(player, {}, {0, 0});
}

void End(Session& player, const State& state) {
    const auto standings = Standings(player, state);
    const auto own = standings.Find(state.teamTID);
    const int inSeries = MyClub::Utility::PlaceOfSeriesRank(state.seriesRank);
    Erase(player);
    if (own) Publish(player, {.level = state.level, .round = inSeries ? inSeries : state.pennantRank}, *own);
}

std::vector<Game> Scheduled(const State& state) {
    std::vector<Game> games;
    for (auto& row : state.seasonCalendar().games())
        if (row.round == state.round)
            games.push_back({.round = row.round, .awayTID = row.awayTeamID, .homeTID = row.homeTeamID});
    return games;
}

Events EventsDue(const State& state) {
    Events due;
    if (state.stage != SeriesType::PennantRace) return due;
    for (auto& row : state.seasonCalendar().games())
        if (row.round == state.round) due = {std::max(due.hrDerby, row.hrDerby), std::max(due.allStar, row.allStar)};
    if (due.hrDerby <= state.hrDerbyIndex) due.hrDerby = 0;
    if (due.allStar <= state.allStarIndex) due.allStar = 0;
    return due;
}

std::vector<Game> Games(Session& player) {
    std::vector<Game> games;
    for (auto& row : player.store().Rows<SeriesType, int, int, int, int, int, int, int>(
             "SELECT stage, round, away, home, awayScore, homeScore, awayPitcher, homePitcher FROM seasonGame"
             " WHERE account = ? ORDER BY id",
             player.account))
        games.push_back(std::apply([](auto... columns) { return Game{columns...}; }, row));
    return games;
}

void AddGame(Session& player, const Game& game) {
    player.store().Run(
        "INSERT INTO seasonGame (account, stage, round, away, home, awayScore, homeScore, awayPitcher, homePitcher)"
        " VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)",
        player.account, game.stage, game.round, game.awayTID, game.homeTID, game.awayScore, game.homeScore,
        game.awayPitcherTID, game.homePitcherTID);
}

MyClub::Season::TeamRanking Standings(Session& player, const State& state) {
    const auto teams = state.seasonCalendar().teams();
    if (teams.empty()) return {};
    MyClub::Season::TeamRanking ranking;
    for (int team : teams) ranking.Add(MakeShared<MyClub::Season::TeamRankInfo>(team, team != state.teamTID));
    for (auto& game : Games(player))
        for (int teamTID : {game.awayTID, game.homeTID})
            if (auto team = ranking.Find(teamTID); team && game.stage == SeriesType::PennantRace)
                team->ApplyGameResult(game.Lead(teamTID));
    ranking.ApplyUniqueRank();
    if (!SeasonSettingDifficultTBL::GetData(state.level)->gameCount) PutOwnClub(state.pennantRank, ranking);
    return ranking;
}

SeasonLevels Levels(Session& player) {
    SeasonLevels levels;
    for (auto [level, won, played, isPaid] : player.store().Rows<int, int, int, bool>(
             "SELECT level, won, played, isFirstWinPaid FROM seasonLevel WHERE account = ?", player.account))
        levels.Add(level, {won, played, isPaid});
    return levels;
}

void SaveLevel(Session& player, int level, SeasonLevels::Data result) {
    player.store().Run(
        "INSERT OR REPLACE INTO seasonLevel (account, level, won, played, isFirstWinPaid) VALUES (?, ?, ?, ?, ?)",
        player.account, level, result.winCount, result.playCount, result.isFirstWin);
}

Career CareerOf(Session& player) {
    for (auto [win, draw, lose] : player.store().Rows<int, int, int>(
             "SELECT win, draw, lose FROM seasonCareer WHERE account = ?", player.account))
        return {win, draw, lose};
    return {};
}

void AddToCareer(Session& player, int lead) {
    player.store().Run(
        "INSERT INTO seasonCareer (account, win, draw, lose) VALUES (?, ?, ?, ?) ON CONFLICT"
        " DO UPDATE SET win = win + excluded.win, draw = draw + excluded.draw, lose = lose + excluded.lose",
        player.account, lead > 0, lead == 0, lead < 0);
}
}  // namespace Service::Season
