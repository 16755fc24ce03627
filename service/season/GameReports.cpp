// What the game tells of the club's open game while it is played. A report that can't be true changes nothing.
#include "match/data/GameEndRules.h"
#include "match/records/BatterRecord.h"
#include "match/records/PitcherRecord.h"
#include "service/season/OpenGames.h"
#include "service/server/Handler.h"

namespace Service::Season::OpenGames {
namespace {
constexpr int placesInTheOrder = 9, lastInning = 12, kindsOfStreaks = 12;

void Believe(bool isTrue) {
    if (!isTrue) throw Refusal{E_UNKNOWN};
}

size_t SideOf(uint8_t code) { return Believe(code <= 1), code; }
bool Pitches(const Net::MATCH_PLAYER& card) { return card.places.pitcherSlot != Net::MATCH_PLACES::none; }

Net::MATCH_PLAYER& CardOf(Kept& game, size_t side, int cardTID) {
    auto card = std::ranges::find(game.sides.players[side], cardTID, &Net::MATCH_PLAYER::cardTID);
    Believe(card != game.sides.players[side].end());
    return *card;
}

template <class Counter>
void KeepLatest(std::vector<Counter>& kept, const Counter& latest) {
    auto known = std::ranges::find_if(
        kept, [&](const Counter& each) { return each.cardTID == latest.cardTID && each.type == latest.type; });
    (known == kept.end() ? kept.emplace_back() : *known) = latest;
    Believe(kept.size() <= UINT8_MAX);
}

template <class Counter>
void KeepCounters(Kept& game, size_t side, std::vector<Counter>& kept, const std::vector<Counter>& told, int kinds) {
    for (auto& counter : told) {
        CardOf(game, side, counter.cardTID);
        Believe(counter.type < kinds);
        KeepLatest(kept, counter);
    }
}

template <class Entry>
void Append(std::vector<Net::Numbered<Entry>>& list, const Entry& entry) {
    list.push_back({list.empty() ? 1 : list.back().sequence + 1, entry});
}

// A game never goes back. True when it has gone on.
bool EnterHalf(Kept& game, uint8_t inning, uint8_t half) {
    const auto before = std::pair(game.inning, game.inningType), now = std::pair(inning, half);
    Believe(inning <= lastInning && half <= 1 && now >= before);
    game.inning = inning, game.inningType = half;
    return now > before;
}

void KeepRuns(Kept& game, Net::MATCH_INNING_SCORE box) {
    Believe(box.runs >= 0);
    std::erase_if(game.scores,
                  [&](auto& each) { return each.inning == box.inning && each.inningType == box.inningType; });
    if (box.runs) game.scores.push_back(box);
}

void KeepNews(Kept& game, const Net::INGAME_NEWS& told) {
    EnterHalf(game, told.inning, told.inningType);
    KeepRuns(game, {told.inning, told.inningType, told.inningScore});
    Believe(told.count.outs <= Match::GameEndRules::outsOfAHalf && told.count.strikes <= 3 && told.count.balls <= 4);
    game.count = told.count, game.runners = told.runners, game.decisions = told.decisions;
    if (!told.pattern.paths.empty()) game.pattern = told.pattern;

    for (size_t side : {0, 1}) {
        KeepCounters(game, side, game.records.pitchers[side], told.records.pitchers[side],
                     +PitcherRecordType::RecordMax);
        KeepCounters(game, side, game.records.batters[side], told.records.batters[side], +BatterRecordType::RecordMax);
        for (auto [cardTID, usedStamina, fatigue] : told.stamina[side]) {
            auto& pitcher = CardOf(game, side, cardTID);
            pitcher.usedStamina = usedStamina, pitcher.fatigue = fatigue;
        }
    }
    KeepCounters(game, game.terms.userSide, game.streaks, told.streaks, kindsOfStreaks);
    for (auto& situation : told.situations) Append(game.situations, situation);
    if (auto& all = game.situations; all.size() > UINT8_MAX) all.erase(all.begin(), all.end() - UINT8_MAX);
}

void KeepOrder(Kept& game, size_t side, uint8_t batterIndex) {
    Believe(batterIndex < placesInTheOrder);
    game.batterIndex[side] = batterIndex;
}

// The game may be broken off before the next report tells what follows from it.
void Substitute(Kept& game, size_t side, const Net::MATCH_CHANGE& change) {
    const bool isOnTheMound = Pitches(CardOf(game, side, change.inCardTID));
    Believe(isOnTheMound == Pitches(CardOf(game, side, change.outCardTID)) && game.changes[side].size() < UINT8_MAX);
    Append(game.changes[side], change);
    KeepLatest((isOnTheMound ? game.records.pitchers : game.records.batters)[side], Appearance(change.inCardTID));
    if (isOnTheMound) game.pitchCount[side] = 0;
    for (auto& runner : game.runners)
        if (side == game.inningType && runner.cardTID == change.outCardTID) runner.cardTID = change.inCardTID;
}

template <class Change>
void Amend(Session& player, Change change) {
    Kept game = Require(player);
    change(game);
    Save(player, game);
}

const Handler endTurn([](Session& player, const Net::N_SEASON_INGAME_TURNEND& told) {
    Amend(player, [&](Kept& game) {
        KeepNews(game, told);
        KeepOrder(game, told.inningType, told.batterIndex);
        game.pitchCount[!told.inningType] = told.pitchCount;
    });
});

const Handler skipTurns([](Session& player, const Net::N_SEASON_HIGHLIGHT_INGAME_SKIPPED& told) {
    Amend(player, [&](Kept& game) {
        for (uint8_t side : {0, 1}) {
            for (uint8_t inning = 1; int16_t runs : told.inningScores[side]) KeepRuns(game, {inning++, side, runs});
            KeepOrder(game, side, told.batterIndex[side]);
        }
        KeepNews(game, told);
        game.pitchCount = told.pitchCount;
    });
});

const Handler changePlayers([](Session& player, const Net::R_SEASON_INGAME_PLAYER_CHANGE& asked,
                               Net::A_SEASON_INGAME_PLAYER_CHANGE& answer) {
    Amend(player, [&](Kept& game) {
        for (auto& change : asked.changes) Substitute(game, SideOf(asked.fieldType), change);
    });
    answer = {asked};
    return S_SUCCESS;
});

const Handler changeSides([](Session& player, const Net::R_SEASON_INGAME_INNING_CHANGE& asked,
                             Net::A_SEASON_INGAME_INNING_CHANGE& answer) {
    Amend(player, [&](Kept& game) {
        if (EnterHalf(game, asked.inning, asked.inningType)) game.count = {}, game.runners = {};
    });
    answer = {asked};
    return S_SUCCESS;
});

const Handler holdLead([](Session& player, const Net::N_SEASON_INGAME_HOLDCONDITION& told) {
    Amend(player, [&](Kept& game) { game.holdCondition[SideOf(told.fieldType)] = uint8_t(told.holdCondition); });
});

// Only a ticket makes a game a quick one.
const Handler changePlayType([](Session& player, const Net::N_SEASON_INGAME_PLAYTYPE_CHANGE& told) {
    Believe(told.playType < Net::playedQuickly);
    Amend(player, [&](Kept& game) { game.playType = told.playType; });
});
}  // namespace
}  // namespace Service::Season::OpenGames
