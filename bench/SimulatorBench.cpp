#include <benchmark/benchmark.h>

#include "foundation/tables/TableRegister.h"
#include "match/data/Exhibition.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"

// From the cards of two clubs to the result, and taking the match down again.
static void StatisticalGame(benchmark::State& state) {
    using namespace Match;
    for (ITable* table : TableRegister::Known()) table->Initialize();
    int n = 0;
    for (auto _ : state) {
        auto data = Exhibition::Scheduled(n++).Describe();
        Instance::Initialize(data, nullptr, true);
        Match::TakeUpGame(*data->gameLoader, *Instance::gameMgr, true);
        if (!Instance::matchSimulator->Play()) state.SkipWithError("a game didn't end");
        Instance::Destroy();
    }
}
BENCHMARK(StatisticalGame)->Unit(benchmark::kMicrosecond);
