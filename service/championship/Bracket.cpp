#include "service/championship/Bracket.h"

#include <algorithm>

#include "facts/championship/BracketRules.h"
#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "runtime/base/Error.h"
#include "runtime/base/Random.h"

namespace Service::Cups {
namespace {
namespace Rounds = ::Championship::Utility;

// Of so many, in the order in which they stand in the first round: 1, 8, 4, 5, 2, 7, 3, 6.
std::vector<int> SeedOrder(int size) {
    std::vector<int> order{1};
    while (int(order.size()) < size) {
        std::vector<int> next;
        const int sum = int(order.size()) * 2 + 1;
        for (int seed : order) next.insert(next.end(), {seed, sum - seed});
        order = std::move(next);
    }
    return order;
}

struct Decision {
    bool isTop = false;
    DrawRecType by = DrawRecType::None;
    int topRecord = 0, bottomRecord = 0;
};
Decision Judge(const Outcome& outcome) {
    const auto& [top, bottom] = outcome;
    if (top.runs != bottom.runs) return {top.runs > bottom.runs};
    if (top.homeRuns != bottom.homeRuns)
        return {top.homeRuns > bottom.homeRuns, DrawRecType::HR, top.homeRuns, bottom.homeRuns};
    if (top.hits != bottom.hits) return {top.hits > bottom.hits, DrawRecType::HIT, top.hits, bottom.hits};
    if (top.strikeOuts != bottom.strikeOuts)
        return {top.strikeOuts < bottom.strikeOuts, DrawRecType::SO, top.strikeOuts, bottom.strikeOuts};
    return {true, DrawRecType::FIELD};  // who is away has had it harder
}
}  // namespace

bool IsTopWinner(const Outcome& outcome) { return Judge(outcome).isTop; }

Bracket Bracket::Draw(int members, int rounds) {
    const int size = Rounds::GetRoundOf(rounds);
    if (members > size || members * 2 < size) throw Error("a bracket can't hold so many, or so few");
    Bracket bracket;
    bracket.rounds = rounds;
    for (int round = 1; round <= rounds; ++round)
        for (int match = 1; match <= Rounds::GetCurrRoundof(round, rounds) / 2; ++match)
            bracket.matches.push_back({.roundNo = round, .matchNo = match});
    const std::vector<int> order = SeedOrder(size);
    for (int i = 0; i < size / 2; ++i) {
        Pairing& match = bracket.At(1, i + 1);
        match.topSeedNo = order[size_t(i * 2)];
        match.botSeedNo = order[size_t(i * 2 + 1)];
        if (match.botSeedNo > members) bracket.End(match, match.topSeedNo);
    }
    return bracket;
}

Pairing& Bracket::At(int round, int match) {
    auto found = std::ranges::find_if(
        matches, [=](const Pairing& each) { return each.roundNo == round && each.matchNo == match; });
    if (found == matches.end()) throw Error("no such match");
    return *found;
}

Pairing* Bracket::OpenOf(int seed) {
    for (Pairing& match : matches)
        if (match.matchState != +MatchState::End && (match.topSeedNo == seed || match.botSeedNo == seed))
            return match.topSeedNo && match.botSeedNo ? &match : nullptr;
    return nullptr;
}

std::vector<Pairing*> Bracket::OpenIn(int round) {
    std::vector<Pairing*> open;
    for (Pairing& match : matches)
        if (match.roundNo == round && match.matchState != +MatchState::End) open.push_back(&match);
    return open;
}

int Bracket::champion() const { return matches.empty() ? 0 : matches.back().winSeedNo; }

bool Bracket::IsBeaten(int seed) const {
    return std::ranges::any_of(matches, [=](const Pairing& match) {
        return match.winSeedNo && match.winSeedNo != seed && (match.topSeedNo == seed || match.botSeedNo == seed);
    });
}

int Bracket::Reached(int seed) const {
    int round = 1;
    for (const Pairing& match : matches)
        if (match.winSeedNo == seed) round = match.roundNo + 1;
    return round;
}

RankType Bracket::RankOf(int seed) const { return Rounds::GetRankTypeToRoundNo(Reached(seed), rounds); }

void Bracket::Decide(Pairing& match, const Outcome& outcome) {
    if (match.matchState == +MatchState::End) throw Error("a match is decided once");
    const Decision decision = Judge(outcome);
    match.topScore = int16_t(outcome.top.runs);
    match.botScore = int16_t(outcome.bottom.runs);
    match.drawType = uint8_t(decision.by);
    match.topRecord = int16_t(decision.topRecord);
    match.botRecord = int16_t(decision.bottomRecord);
    End(match, decision.isTop ? match.topSeedNo : match.botSeedNo);
}

void Bracket::End(Pairing& match, int winner) {
    match.matchState = uint8_t(MatchState::End);
    match.winSeedNo = winner;
    if (match.roundNo == rounds) return;
    Pairing& next = At(match.roundNo + 1, (match.matchNo + 1) / 2);
    (match.matchNo % 2 ? next.topSeedNo : next.botSeedNo) = winner;
}

Outcome Invented(uint64_t championship, const Pairing& match, int edge) {
    constexpr uint64_t matchesOfAChampionship = 1000, matchesOfARound = 100;
    constexpr int edgeOfARun = 4;
    Random luck(
        championship * matchesOfAChampionship + uint64_t(match.roundNo) * matchesOfARound + uint64_t(match.matchNo),
        "championships");
    auto play = [&](int better) {
        Tally side{.runs = luck.Int(0, 5) + luck.Int(0, better / edgeOfARun + 1), .strikeOuts = luck.Int(1, 6)};
        side.homeRuns = luck.Int(0, side.runs + 1);
        side.hits = side.runs + luck.Int(0, 4);
        return side;
    };
    Outcome outcome;
    outcome.top = play(std::max(edge, 0));
    outcome.bottom = play(std::max(-edge, 0));
    return outcome;
}

Outcome Forfeit(bool isTopHere) {
    constexpr int runs = 9;
    return isTopHere ? Outcome{.top = {.runs = runs}} : Outcome{.bottom = {.runs = runs}};
}

int SizeFor(int members) {
    Row<ChampionshipEntryOptionData> smallest;
    for (auto& size : ChampionshipEntryOptionTBL::GetDatas())
        if (members <= size.entryMax && (!smallest || size.entryMax < smallest->entryMax)) smallest = &size;
    return smallest ? smallest->TID : 0;
}

int64_t PrizeOf(int costTID, RankType rank, int members) {
    auto cost = ChampionshipCostOptionTBL::GetData(costTID);
    auto share = ChampionshipCustomResultRankTBL::GetData(::Championship::ChampMode::Custom, costTID, rank);
    constexpr int64_t whole = 100;
    return cost && share ? int64_t(cost->guestCost) * members * std::max(share->resultRate, 0) / whole : 0;
}
}  // namespace Service::Cups
