/*
 * Times bulk work on player cards: building 10,000, recomputing one overall, sorting by several
 * comparisons, and choosing a lineup from 375. It runs on made-up tables that LoadDesigns writes
 * as text from a fixed seed. BuildAll supplies the cards, and the benchmarks that need a club's
 * layers call MyClubInfoInit on them first.
 */
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerBallStatTBL.h"
#include "cards/tables/PlayerPositionTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/utility/SortUtility.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "facts/club/LineupOptimizer.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"

namespace {
constexpr int count = 10'000;
constexpr int designs = 600;  // as many as the league has

void LoadDesigns() {
    static bool isLoaded = false;
    // exchange hands back the old value, so the first call goes on and later ones leave. Any
    // benchmark may therefore call this without filling the tables twice.
    if (std::exchange(isLoaded, true)) return;
    Random random(7, "cards");
    std::string players, stats, balls, positions, limits = "120\n100\n1\n";
    for (int i = 1; i <= designs; ++i) {
        int position = random.Int(2, 13);
        // The design's number fills two columns and its last digit two more: design 23 gets 3 and
        // 201903. A name is one random character and a number, so many names share their
        // beginning.
        players +=
            Format("{0},1,1,1,{0},2019,{1},{2},{3} {4},7,{5},0,0,0,0,0,0,0,photo,path,emblem,0,0,back,title\n", i,
                   i % 10, 201900 + i % 10, "Kim Lee Park Choi"[random.Int(0, 17)], random.Int(0, 2000), position);
        stats += Format("{0},0,0,60", i);
        // These 31 values follow the four columns above, which makes 35 to a row.
        for (int stat = 0; stat < 31; ++stat) stats += Format(",{0}", random.Int(40, 100));
        balls += Format("{0},11,50,60,0,1,1,13,70,71,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0", i);
        positions += Format("{0},10,20,30,40,50,60,70,80,90,99,98", i);
        for (auto* text : {&stats, &balls, &positions}) *text += "\n";
    }
    // The text already holds the first three values, so the zeros start at index 3.
    for (int i = 3; i < +DefaultCommonData::Max; ++i) limits += "0\n";
    DefaultCommonTBL::Inst().LoadText(limits);
    PlayerStatTBL::Inst().LoadText(stats);
    PlayerBallStatTBL::Inst().LoadText(balls);
    PlayerPositionTBL::Inst().LoadText(positions);
    PlayerTBL::Inst().LoadText(players);
}

std::vector<Shared<PlayerBase>> BuildAll() {
    LoadDesigns();
    std::vector<Shared<PlayerBase>> cards;
    // The second argument stays within 1 to 600, the designs that were written: card 599 gets 600,
    // and card 600 starts over at 1.
    for (int i = 1; i <= count; ++i) cards.push_back(PlayerFactory::BuildNewCard(i, 1 + i % designs));
    return cards;
}
}  // namespace

// In a game that runs: memory that was used before stays with the process.
static void BuildCards(benchmark::State& state) {
    // glibc returns free memory at the top of the heap to the system above this threshold. At 1
    // GiB the heap keeps it, so later passes do not fetch the same pages again.
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
    // Loaded here so that the first pass does not pay for the tables.
    LoadDesigns();
    for (auto _ : state) benchmark::DoNotOptimize(BuildAll());
}
BENCHMARK(BuildCards)->Unit(benchmark::kMillisecond);

// What a change of the roster costs a card that has every layer of a club.
static void RecomputeOverall(benchmark::State& state) {
    LoadDesigns();
    auto card = PlayerFactory::BuildNewCard(1);
    card->MyClubInfoInit();
    int value = 0;
    for (auto _ : state) {
        // The value goes 1, 2, 3, 4, 0 and round again, so it differs from the one before and an
        // overall kept from the last pass would be out of date.
        card->myClubTrainingStatus()->Set(PlayerDetailStat::D_AGILITY, ++value % 5);
        benchmark::DoNotOptimize(card->overall());
    }
}
BENCHMARK(RecomputeOverall);

static void SortCards(benchmark::State& state, int (*compare)(const PlayerBase&, const PlayerBase&)) {
    auto cards = BuildAll();
    Random random(3, "order");
    random.Shuffle(cards);
    for (auto _ : state) {
        state.PauseTiming();
        // A fresh copy in the same shuffled order, made off the clock. Sorting cards itself would
        // give the next pass a sorted list.
        auto list = cards;
        state.ResumeTiming();
        // The comparisons return a number below, at or above zero, while the sort wants a plain
        // less-than. Equal cards keep their shuffled order.
        std::ranges::stable_sort(list, [=](auto& a, auto& b) { return compare(*a, *b) < 0; });
        benchmark::DoNotOptimize(list);
    }
}
BENCHMARK_CAPTURE(SortCards, overall, Manage::Utility::CompareByOverRall)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SortCards, name, Manage::Utility::CompareByName)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SortCards, newest, Manage::Utility::ComparePlayerLatest)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SortCards, contact, Manage::Utility::CompareBatterContact)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SortCards, position, Manage::Utility::CompareByPosition)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SortCards, several, Manage::Utility::GetMultiCompare)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SortCards, market, Manage::Utility::GetAuctionCompare)->Unit(benchmark::kMillisecond);

// A club whose inventory, farm and lineup are full. Every overall is computed anew, as after a change of the roster.
static void OptimizeLineup(benchmark::State& state) {
    auto cards = BuildAll();
    cards.resize(375);
    for (auto& card : cards) card->MyClubInfoInit();
    // These 50 cards also stay in the full list.
    PlayerList farm(cards.begin(), cards.begin() + 50);
    LineupOptimizer::Lineup lineup;
    std::vector<int> staying;
    for (auto _ : state) {
        for (auto& card : cards) benchmark::DoNotOptimize(card->overall());
        if (!LineupOptimizer::AllOptimize(lineup, staying, cards, farm, true)) state.SkipWithError("no lineup");
    }
}
BENCHMARK(OptimizeLineup)->Unit(benchmark::kMillisecond);
