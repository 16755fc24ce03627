#include "service/season/OpenGames.h"

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/match/FieldType.h"
#include "facts/match/StadiumTables.h"
#include "facts/match/TimeSettingTBL.h"
#include "facts/season/schedule/GameLengthRules.h"
#include "facts/season/tables/SeasonTeamDeckTBL.h"
#include "runtime/base/Random.h"
#include "service/matches/Entries.h"
#include "service/matches/KeptMatches.h"
#include "service/matches/Possible.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"

namespace Service::Season::OpenGames {
namespace {
using Matches::Beginnings;

// `game` is the body of A_SEASON_MATCH_CONTINUE, `others` that of N_SEASON_MATCH_END once it has come.
const Schema openGameTables("seasonOpenGames", {"CREATE TABLE seasonOpenGame (account INTEGER PRIMARY KEY,"
                                                " game BLOB NOT NULL, others BLOB)"});

void Drop(Session& player) { player.store().Run("DELETE FROM seasonOpenGame WHERE account = ?", player.account); }
const Eraser withItsSeason(Drop);

Net::SEASON_MATCH_WEATHER DrawWeather() {
    auto weather = WeatherSettingTBL::GetRadomData();
    return {weather->TID, TimeSettingTBL::GetRadomData()->TID,
            uint8_t(Random::Stream("setup").Int(weather->temp_Min, weather->temp_Max + 1))};
}

int SpendTicket(Session& player, int ticketUID) {
    auto item = ItemTBL::GetData(Items::Find(player, ticketUID).tid);
    if (!item || item->itemEffectType != ItemEffectType::QuickTicket) throw Refusal{E_ITEM_WRONG_USE};
    return Items::Use(player, ticketUID, 1).count;
}

void FieldClub(Session& player, size_t side, Net::A_SEASON_MATCH_START& match) {
    for (auto& card : Cards::In(player, RosterType::Lineup)) match.sides.players[side].push_back(Matches::Enter(card));
    auto gear = Matches::GearOf(player);
    match.sides.staff[side] = gear.staff;
    match.sides.decks[side] = gear.decks;
    match.terms.wear = {
        .uniformTID = gear.uniformTID, .uniformEffectTID = gear.uniformTID, .patchEffectTID = gear.patchTID};
}

void FieldComputer(const MyClub::Season::SeasonCalendar& season, size_t side, Net::A_SEASON_MATCH_START& match) {
    const int teamTID = match.terms.teamTID[side];
    for (auto& row : season.lineup(teamTID)) match.sides.players[side].push_back(EnterComputers(row));
    if (match.sides.players[side].empty()) throw Refusal{E_TEAMUID_IS_INVALID};
    if (auto decks = SeasonTeamDeckTBL::GetData(season.level, teamTID))
        for (int slot = 1; int deckTID : decks->teamDeckTIDs)
            match.sides.decks[side].push_back({slot++, true, deckTID});
}

Row<PlayTypeSettingData> LengthOf(const State& state) {
    return MyClub::Season::LengthOfGame(state.level, state.stage, state.round);
}

Kept BeforeFirstPitch(const Net::A_SEASON_MATCH_START& match, const PlayTypeSettingData& length) {
    Kept game;
    game.terms = match.terms;
    game.playType = match.terms.playType;
    game.stadiumTID = TeamListTBL::GetData(match.terms.teamTID[+FieldType::Home])->teamGround;
    game.sides = match.sides;
    const int thrown = Random::Stream("late starts").Int(length.minPitchCount, length.maxPitchCount + 1);
    game.pitchCount = {thrown, thrown};  // a game that begins late has tired both starters
    KeptMatches::Begin(game, match.terms.starter, length.startInning);
    return game;
}

template <class Request, class Answer>
Handler Gate() {
    return Handler([](Session& player, const Request&, Answer&) {
        Season::Require(player);
        return S_SUCCESS;
    });
}
const Handler mayPlay = Gate<Net::R_SEASON_ACTION_PLAY, Net::A_SEASON_ACTION_PLAY>();
const Handler maySimulate = Gate<Net::R_SEASON_HIGHLIGHT_PLAY, Net::A_SEASON_HIGHLIGHT_PLAY>();

const Handler startGame([](Session& player, const Net::R_SEASON_MATCH_START& asked, Net::A_SEASON_MATCH_START& answer) {
    const State state = Season::Require(player);
    if (state.stage != SeriesType::PennantRace) return E_MATCHROOM_NOT_FOUND_MATCH;
    for (auto& game : Scheduled(state))
        if (game.Has(state.teamTID)) {
            answer = Open(player, asked, {game.awayTID, game.homeTID, (state.round - 1) % MyClub::Season::MaxStarter});
            return S_SUCCESS;
        }
    return E_MATCHROOM_NOT_FOUND_MATCH;
});

const Handler resumeGame([](Session& player, const Net::R_SEASON_MATCH_CONTINUE&, Kept& answer) {
    answer = Require(player);
    return S_SUCCESS;
});

// They wait for the request that books the round. When that never comes, the games are simulated and told anew.
const Handler hearOfOthers([](Session& player, const Net::N_SEASON_MATCH_END& told) {
    player.store().Run("UPDATE seasonOpenGame SET others = CAST(? AS BLOB) WHERE account = ?",
                       KeptMatches::Stored(told), player.account);
});

const Handler endRound([](Session& player, const Net::R_SEASON_MATCH_END& told, Net::A_SEASON_MATCH_END& answer) {
    const auto stored = player.store().Value<std::string>(
        "SELECT others FROM seasonOpenGame WHERE account = ? AND others NOT NULL", player.account);
    if (!stored || Season::Require(player).stage != SeriesType::PennantRace) return E_MATCHROOM_NOT_FOUND_MATCH;
    const auto others = KeptMatches::Restored<Net::N_SEASON_MATCH_END>(*stored);
    Round round = Close(player);
    round.others = {others.batters, others.pitchers};
    for (auto& game : told.otherGames)
        round.otherGames.push_back({.awayTID = game.awayTeamTID,
                                    .homeTID = game.homeTeamTID,
                                    .awayScore = game.awayScore,
                                    .homeScore = game.homeScore,
                                    .awayPitcherTID = game.awayStarterTID,
                                    .homePitcherTID = game.homeStarterTID});
    const Booked booked = Book(player, round);
    const State& next = booked.state;
    answer = {.nextRound = uint8_t(next.round),
              .nextSeriesType = uint8_t(next.stage),
              .pennantRaceRank = uint8_t(next.pennantRank),
              .seriesRank = uint8_t(next.seriesRank),
              .isPostSeason = next.isPostSeason,
              .pay = PayOf(booked)};
    return S_SUCCESS;
});
}  // namespace

Net::MATCH_PLAYER EnterComputers(const SeasonLineupData& row) {
    auto card = PlayerFactory::BuildNewCard(row.cardTID, row.position, row.lineupIndex);
    if (!card) throw Refusal{E_PLAYER_IS_INVALID};
    card->cardUID = row.cardTID;
    card->ApplyCondition(row.conditionTID, 0, int(Day::Now().dayOfWeek()));
    Net::MATCH_PLAYER entry = Matches::Enter(*card);
    entry.skillTIDs = row.attributeTIDs;
    return entry;
}

Net::A_SEASON_MATCH_START Prepare(const State& state, const Net::R_SEASON_MATCH_START& asked, const Pairing& pairing,
                                  int ownTID) {
    if (state.isMatchOpen) throw Refusal{E_SEASON_IS_EXISTS_MATCH};
    if (asked.playType > Net::playedQuickly) throw Refusal{E_QUICKMATCH_INVALID_PLAYTYPE};
    return {{.playType = asked.playType,
             .playStyle = asked.playStyle,
             .userSide = pairing.homeTID == ownTID,
             .weather = DrawWeather(),
             .innings = uint8_t(LengthOf(state)->innings),
             .isSkip = asked.isSkip,
             .teamTID = {pairing.awayTID, pairing.homeTID},
             .starter = {uint8_t(pairing.starter), uint8_t(pairing.starter)}}};
}

void Begin(Session& player, State state, const Net::A_SEASON_MATCH_START& match, bool isAllStar) {
    Kept game = BeforeFirstPitch(match, *LengthOf(state));
    game.isAllStar = isAllStar;
    Save(player, game);
    player.server.The<Beginnings>().Note(player.account, Beginnings::Mode::Season);
    state.isMatchOpen = true;
    if (const Events due = EventsDue(state); !isAllStar) {  // who begins the round's own game has passed them over
        state.hrDerbyIndex = std::max(state.hrDerbyIndex, due.hrDerby);
        state.allStarIndex = std::max(state.allStarIndex, due.allStar);
    }
    Season::Save(player, state);
}

Net::A_SEASON_MATCH_START Open(Session& player, const Net::R_SEASON_MATCH_START& asked, const Pairing& pairing) {
    const State state = Season::Require(player);
    Net::A_SEASON_MATCH_START match = Prepare(state, asked, pairing, state.teamTID);
    if (asked.playType == Net::playedQuickly || asked.ticketUID > 0) {
        match.terms.ticketUID = asked.ticketUID;
        match.terms.ticketCount = SpendTicket(player, asked.ticketUID);
    }
    FieldClub(player, match.terms.userSide, match);
    FieldComputer(state.seasonCalendar(), !match.terms.userSide, match);
    Begin(player, state, match, false);
    return match;
}

Kept TakeAway(Session& player, bool isAllStar) {
    const Kept game = Require(player);
    if (game.isAllStar != isAllStar) throw Refusal{E_MATCHROOM_NOT_FOUND_MATCH};
    const auto length = LengthOf(Season::Require(player));
    if (!KeptMatches::IsOver(game, length->endInning)) throw Refusal{E_SEASON_IS_EXISTS_MATCH};
    if (game.terms.playType != Net::playedQuickly)  // that takes no time, but a ticket
        player.server.The<Beginnings>().CheckTime(player.account, Beginnings::Mode::Season, *length,
                                                  KeptMatches::RunsOf(game, 0) + KeptMatches::RunsOf(game, 1));
    Drop(player);
    return game;
}

Round Close(Session& player) {
    const Kept game = TakeAway(player, false);
    const size_t own = game.terms.userSide;
    auto [awayStarter, homeStarter] = game.terms.starter;
    Round round{.game = {.awayTID = game.terms.teamTID[+FieldType::Away],
                         .homeTID = game.terms.teamTID[+FieldType::Home],
                         .awayScore = KeptMatches::RunsOf(game, +FieldType::Away),
                         .homeScore = KeptMatches::RunsOf(game, +FieldType::Home),
                         .awayPitcherTID = KeptMatches::StarterOf(game, +FieldType::Away, awayStarter),
                         .homePitcherTID = KeptMatches::StarterOf(game, +FieldType::Home, homeStarter)},
                .playType = game.terms.playType,
                .own = KeptMatches::RecordsOf(game, own),
                .opponent = KeptMatches::RecordsOf(game, !own),
                .pattern = game.pattern};
    for (auto& card : game.sides.players[own]) {
        round.lineup[card.cardTID] = card.cardUID;
        if (card.usedStamina || card.fatigue) round.stamina[card.cardUID] = {card.usedStamina, card.fatigue};
    }
    return round;
}

Net::SEASON_MATCH_PAY PayOf(const Booked& booked) {
    return {uint8_t(booked.paidGames),
            uint8_t(booked.addedGames),
            booked.gained,
            booked.wallet,
            booked.rewards,
            booked.accountExp,
            booked.cards};
}

Kept Require(Session& player) {
    auto stored =
        player.store().Value<std::string>("SELECT game FROM seasonOpenGame WHERE account = ?", player.account);
    if (!stored) throw Refusal{E_MATCHROOM_NOT_FOUND_MATCH};
    return KeptMatches::Restored<Kept>(*stored);
}

void Save(Session& player, const Kept& game) {
    player.store().Run("INSERT OR REPLACE INTO seasonOpenGame (account, game) VALUES (?, CAST(? AS BLOB))",
                       player.account, KeptMatches::Stored(game));
}
}  // namespace Service::Season::OpenGames
