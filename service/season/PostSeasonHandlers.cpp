// The ladder of the post-season: the club's games are booked one by one, a series without it as a whole.
#include "facts/season/SeasonRewardRules.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "service/season/Bracket.h"
#include "service/season/OpenGames.h"
#include "service/server/Handler.h"

namespace Service::Season {
namespace {
using namespace Net;

State InNextSeries(State state) {
    state.stage = SeriesType(+state.stage + 1);
    state.round = 1;
    return state;
}

// Who loses a series is through, whatever the others have yet to play.
State AfterOwnGame(State state, const Series& series) {
    if (!series.winnerTID()) {
        state.round = series.NextGame().round;
        return state;
    }
    const bool hasWon = series.winnerTID() == state.teamTID;
    if (hasWon && state.stage != SeriesType::PostSeason_S) return InNextSeries(state);
    state.seriesRank = hasWon ? MyClub::Utility::championRank : +state.stage;
    state.stage = SeriesType::SeriesResult;
    state.round = 1;
    return state;
}

const Handler bracketInfo([](Session& player, const R_SEASON_POSTSEASON_INFO&, A_SEASON_POSTSEASON_INFO& answer) {
    const State state = Require(player);
    if (state.stage < SeriesType::PostSeason_C) return E_UNKNOWN;
    const auto standings = Standings(player, state);
    for (auto& team : standings.teamRanks)
        answer.teams.push_back({team->teamID, uint8_t(team->ranking), uint8_t(team->ranking)});
    for (auto& game : Games(player))
        if (IsPostSeason(game.stage))
            answer.games.push_back({uint8_t(game.stage),
                                    {uint8_t(game.round), game.homeTID, game.awayTID, uint16_t(game.homeScore),
                                     uint16_t(game.awayScore), game.homePitcherTID, game.awayPitcherTID}});
    return S_SUCCESS;
});

const Handler othersSeries([](Session& player, const R_SEASON_POSTSEASON_SIMULATION& asked,
                              A_SEASON_POSTSEASON_SIMULATION& answer) {
    const State state = Require(player);
    Series series = Series::Current(player, state);
    if (series.Has(state.teamTID)) return E_UNKNOWN;
    for (auto& told : asked.games) {
        Game game = series.NextGame();
        const bool isDue =
            told.round == game.round && told.homeTeamTID == game.homeTID && told.awayTeamTID == game.awayTID;
        if (series.winnerTID() || !isDue || std::max(told.homeScore, told.awayScore) > UINT8_MAX) return E_UNKNOWN;
        game.homeScore = told.homeScore;
        game.awayScore = told.awayScore;
        game.homePitcherTID = told.homePitcherUID;
        game.awayPitcherTID = told.awayPitcherUID;
        series.Count(game);
        AddGame(player, game);
    }
    if (!series.winnerTID()) return E_UNKNOWN;
    const State next = InNextSeries(state);
    Save(player, next);
    answer = {.seriesType = uint8_t(next.stage), .games = asked.games};
    return S_SUCCESS;
});

const Handler seriesGameStart([](Session& player, const R_SEASON_POSTSEASON_MATCH_START& asked,
                                 A_SEASON_POSTSEASON_MATCH_START& answer) {
    const State state = Require(player);
    const Game game = Series::Current(player, state).NextGame();
    if (!game.Has(state.teamTID) || asked.homeTeamTID != game.homeTID || asked.awayTeamTID != game.awayTID)
        return E_TEAMUID_IS_INVALID;
    auto opened = OpenGames::Open(player, {asked.playType, asked.playStyle, asked.ticketUID, asked.isSkip},
                                  {game.awayTID, game.homeTID, (game.round - 1) % MyClub::Season::MaxStarter});
    answer = {.terms = opened.terms,
              .pitchCount = OpenGames::Require(player).pitchCount[0],
              .sides = std::move(opened.sides)};
    return S_SUCCESS;
});

const Handler seriesGameEnd([](Session& player, const R_SEASON_POSTSEASON_MATCH_END&,
                               A_SEASON_POSTSEASON_MATCH_END& answer) {
    if (!IsPostSeason(Require(player).stage)) return E_MATCHROOM_NOT_FOUND_MATCH;
    const Booked booked = Book(player, OpenGames::Close(player));
    const State next = AfterOwnGame(booked.state, Series::Current(player, booked.state));
    Save(player, next);
    answer = {.seriesType = uint8_t(next.stage),
              .seriesRank = uint8_t(next.seriesRank),
              .nextRound = uint8_t(next.round),
              .pay = OpenGames::PayOf(booked)};
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Season
