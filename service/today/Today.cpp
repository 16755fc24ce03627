#include "protocol/packets/TodayPackets.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/today/League.h"
#include "service/today/Predictions.h"

namespace Service {
namespace {
// The league plays all year. Whoever looks has been paid for the days before.
Net::TODAY_STATUS Status(Session& player) {
    Predictions::NoteDay(player);
    Predictions::PayFinishedDays(player);
    const auto hours = Predictions::HoursNow(player);
    return {Day::Now(), hours.week, +hours.status, hours.secondsLeft, +Today::SeasonStatus::Start};
}

Net::TODAY_GAME::Team ToTeam(Session& player, const League::Game& game, size_t side) {
    int club = game.clubs[side];
    auto lineup = League::Lineup(club, game.start);
    auto pitcher = lineup.empty() ? nullptr : PlayerTBL::GetData(lineup[0].cardTID);
    return {club, pitcher ? pitcher->playerTID : 0, Predictions::Believers(player, game, club),
            game.lines[side].runs()};
}

std::vector<Net::TODAY_GAME> Games(Session& player) {
    using Today::MatchProgressStatus;
    std::vector<Net::TODAY_GAME> games;
    Predictions::NoteDay(player);
    for (auto& game : League::GamesOfTheDay(Day::Now()))
        games.push_back({.gameKey = game.key,
                         .matchNumber = game.number,
                         .away = ToTeam(player, game, 0),
                         .home = ToTeam(player, game, 1),
                         .matchState = +(game.isCalledOff() ? MatchProgressStatus::Rain : MatchProgressStatus::None),
                         .startTime = game.start,
                         .isMatchEnd = game.status == Today::GameStatus::MatchEnd,
                         .isMatchCancel = game.isCalledOff(),
                         .gameStatus = +game.status});
    return games;
}

std::vector<Predictions::Prediction> Called(Session& player) {
    return Predictions::OfDay(player, int(League::DayAt(Day::Now()).ticks / TimeSpan::perDay));
}

const Handler lobbyStatus([](Session& player, const Net::R_MAINSCENE_TODAYLIVE_STATUS&,
                             Net::A_MAINSCENE_TODAYLIVE_STATUS& answer) {
    answer = {Status(player)};
    return S_SUCCESS;
});
const Handler status([](Session& player, const Net::R_TODAY_LIVE_TIME_STATUS&, Net::A_TODAY_LIVE_TIME_STATUS& answer) {
    answer = {Status(player)};
    Predictions::TellOfPaidDays(player);
    return S_SUCCESS;
});

const Handler lobbyGames([](Session& player, const Net::R_MAINSCENE_LIVE_PREDICT&,
                            Net::A_MAINSCENE_LIVE_PREDICT& answer) {
    answer.date = League::DayAt(Day::Now());
    answer.games = Games(player);
    for (auto& [match, club] : Called(player)) answer.predictions.push_back({match, club});
    return S_SUCCESS;
});
const Handler games([](Session& player, const Net::R_TODAY_LIVE_PREDICT_MAIN&, Net::A_TODAY_LIVE_PREDICT_MAIN& answer) {
    answer.date = League::DayAt(Day::Now());
    answer.games = Games(player);
    for (auto& [match, club] : Called(player))
        answer.predictions.push_back({answer.games.at(size_t(match - 1)).gameKey, match, club});
    return S_SUCCESS;
});

// For a club that plays there; club 0 takes it back.
const Handler predict([](Session& player, const Net::R_TODAY_LIVE_PREDICT_TEAM_CHOICE& asked,
                         Net::A_TODAY_LIVE_PREDICT_TEAM_CHOICE& answer) {
    if (!Predictions::isOpen(player)) return E_TODAYMODE_NOT_TIME_TO_CHOOSE;
    const auto games = League::GamesOfTheDay(Day::Now());
    for (auto& chosen : asked.predictions) {
        auto game = std::ranges::find(games, chosen.gameKey, &League::Game::key);
        const int club = chosen.teamGroupTID;
        if (game == games.end() || game->number != chosen.matchNumber ||
            (club && !std::ranges::count(game->clubs, club)))
            return E_TODAYMODE_NOT_ONGOING_TEAM_MATCH;
        Predictions::Set(player, Day::Today(), game->number, club);
        answer.predictions.push_back({game->key, game->number, club});
    }
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
