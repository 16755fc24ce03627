#include "service/matches/KeptMatches.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "facts/match/GameEndRules.h"
#include "service/matches/Possible.h"
#include "service/server/Handler.h"

namespace Service::KeptMatches {
namespace {
constexpr int placesInTheOrder = 9, lastInning = 12, kindsOfStreaks = 12;

void Believe(bool isTrue) {
    if (!isTrue) throw Refusal{E_UNKNOWN};
}

size_t SideOf(uint8_t code) {
    Believe(code <= 1);
    return code;
}
bool Pitches(const Net::MATCH_PLAYER& card) { return card.places.pitcherSlot != Net::MATCH_PLACES::none; }
Net::MATCH_PLAYER_RECORD Appearance(int cardTID) { return {cardTID, 0, 1}; }  // the first counter is of games

Net::MATCH_PLAYER& CardOf(KEPT_MATCH& match, size_t side, int cardTID) {
    auto card = std::ranges::find(match.sides.players[side], cardTID, &Net::MATCH_PLAYER::cardTID);
    Believe(card != match.sides.players[side].end());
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
void KeepCounters(KEPT_MATCH& match, size_t side, std::vector<Counter>& kept, const std::vector<Counter>& told,
                  int kinds) {
    for (auto& counter : told) {
        CardOf(match, side, counter.cardTID);
        Believe(counter.type < kinds);
        KeepLatest(kept, counter);
    }
}

template <class Entry>
void Append(std::vector<Net::Numbered<Entry>>& list, const Entry& entry) {
    list.push_back({list.empty() ? 1 : list.back().sequence + 1, entry});
}

// A match never goes back. True when it has gone on.
bool EnterHalf(KEPT_MATCH& match, uint8_t inning, uint8_t half) {
    const auto before = std::pair(match.inning, match.inningType), now = std::pair(inning, half);
    Believe(inning <= lastInning && half <= 1 && now >= before);
    match.inning = inning;
    match.inningType = half;
    return now > before;
}

void KeepRuns(KEPT_MATCH& match, Net::MATCH_INNING_SCORE box) {
    Believe(box.runs >= 0);
    std::erase_if(match.scores,
                  [&](auto& each) { return each.inning == box.inning && each.inningType == box.inningType; });
    if (box.runs) match.scores.push_back(box);
    Believe(Matches::isCount(RunsOf(match, box.inningType)));
}

Net::PlayCounters SumOf(const std::vector<Net::MATCH_PLAYER_RECORD>& counters) {
    Net::PlayCounters sums{};
    for (auto& counter : counters) sums.at(counter.type) += counter.value;
    return sums;
}

bool ArePossible(const KEPT_MATCH& match) {
    return std::ranges::all_of(std::array{0, 1}, [&](size_t side) {
        return Matches::IsPossible({match.inning, RunsOf(match, side), RunsOf(match, !side),
                                    SumOf(match.records.batters[side]), SumOf(match.records.pitchers[side])});
    });
}

void KeepNews(KEPT_MATCH& match, size_t userSide, const Net::INGAME_NEWS& told) {
    EnterHalf(match, told.inning, told.inningType);
    KeepRuns(match, {told.inning, told.inningType, told.inningScore});
    Believe(told.count.outs <= Match::GameEndRules::outsOfAHalf && told.count.strikes <= 3 && told.count.balls <= 4);
    match.count = told.count;
    match.runners = told.runners;
    match.decisions = told.decisions;
    if (!told.pattern.paths.empty()) match.pattern = told.pattern;

    for (size_t side : {0, 1}) {
        KeepCounters(match, side, match.records.pitchers[side], told.records.pitchers[side],
                     +PitcherRecordType::RecordMax);
        KeepCounters(match, side, match.records.batters[side], told.records.batters[side],
                     +BatterRecordType::RecordMax);
        for (auto [cardTID, usedStamina, fatigue] : told.stamina[side]) {
            auto& pitcher = CardOf(match, side, cardTID);
            pitcher.usedStamina = usedStamina;
            pitcher.fatigue = fatigue;
        }
    }
    Believe(ArePossible(match));
    KeepCounters(match, userSide, match.streaks, told.streaks, kindsOfStreaks);
    for (auto& situation : told.situations) Append(match.situations, situation);
    if (auto& all = match.situations; all.size() > UINT8_MAX) all.erase(all.begin(), all.end() - UINT8_MAX);
}

void KeepOrder(KEPT_MATCH& match, size_t side, uint8_t batterIndex) {
    Believe(batterIndex < placesInTheOrder);
    match.batterIndex[side] = batterIndex;
}

// The match may be broken off before the next report tells what follows from it.
void Substitute(KEPT_MATCH& match, size_t side, const Net::MATCH_CHANGE& change) {
    const bool isOnTheMound = Pitches(CardOf(match, side, change.inCardTID));
    Believe(isOnTheMound == Pitches(CardOf(match, side, change.outCardTID)) && match.changes[side].size() < UINT8_MAX);
    Append(match.changes[side], change);
    KeepLatest((isOnTheMound ? match.records.pitchers : match.records.batters)[side], Appearance(change.inCardTID));
    if (isOnTheMound) match.pitchCount[side] = 0;
    for (auto& runner : match.runners)
        if (side == match.inningType && runner.cardTID == change.outCardTID) runner.cardTID = change.inCardTID;
}

std::vector<Net::MATCH_RECORD> ByCard(const std::vector<Net::MATCH_PLAYER_RECORD>& counters) {
    std::vector<Net::MATCH_RECORD> records;
    for (auto& counter : counters) {
        auto record = std::ranges::find(records, counter.cardTID, &Net::MATCH_RECORD::cardTID);
        (record == records.end() ? records.emplace_back(counter.cardTID) : *record).values.at(counter.type) =
            counter.value;
    }
    return records;
}
}  // namespace

void Begin(KEPT_MATCH& match, const Net::BothSides<uint8_t>& starters, int inning) {
    match.inning = uint8_t(inning);
    for (size_t side : {0, 1}) {
        match.records.pitchers[side].push_back(Appearance(StarterOf(match, side, starters[side])));
        for (auto& player : match.sides.players[side])
            if (player.places.batterSlot < placesInTheOrder)
                match.records.batters[side].push_back(Appearance(player.cardTID));
    }
}

void EndTurn(KEPT_MATCH& match, size_t userSide, const Net::INGAME_TURNEND& told) {
    KeepNews(match, userSide, told);
    KeepOrder(match, told.inningType, told.batterIndex);
    match.pitchCount[!told.inningType] = told.pitchCount;
}

void SkipTurns(KEPT_MATCH& match, size_t userSide, const Net::INGAME_SKIPPED& told) {
    for (uint8_t side : {0, 1}) {
        for (uint8_t inning = 1; int16_t runs : told.inningScores[side]) KeepRuns(match, {inning++, side, runs});
        KeepOrder(match, side, told.batterIndex[side]);
    }
    KeepNews(match, userSide, told);
    match.pitchCount = told.pitchCount;
}

void ChangePlayers(KEPT_MATCH& match, const Net::INGAME_PLAYER_CHANGE& told) {
    for (auto& change : told.changes) Substitute(match, SideOf(told.fieldType), change);
}

void ChangeSides(KEPT_MATCH& match, const Net::INGAME_INNING_CHANGE& told) {
    if (EnterHalf(match, told.inning, told.inningType)) {
        match.count = {};
        match.runners = {};
    }
}

void HoldLead(KEPT_MATCH& match, const Net::INGAME_HOLDCONDITION& told) {
    match.holdCondition[SideOf(told.fieldType)] = uint8_t(told.holdCondition);
}

bool IsOver(const KEPT_MATCH& match, int endInning) {
    return Match::GameEndRules::IsGameEnd(
        {match.inning, match.inningType != 0, match.count.outs, RunsOf(match, 0), RunsOf(match, 1)}, endInning);
}

int RunsOf(const KEPT_MATCH& match, size_t side) {
    int runs = 0;
    for (auto& box : match.scores) runs += box.inningType == side ? box.runs : 0;
    return runs;
}

int StarterOf(const KEPT_MATCH& match, size_t side, int starter) {
    for (auto& player : match.sides.players[side])
        if (player.places.pitcherSlot == starter) return player.cardTID;
    throw Refusal{E_MYCLUB_NOT_EXISTS_LINEUP};
}

Records RecordsOf(const KEPT_MATCH& match, size_t side) {
    return {ByCard(match.records.batters[side]), ByCard(match.records.pitchers[side])};
}
}  // namespace Service::KeptMatches
