#include <benchmark/benchmark.h>

#include "foundation/tables/AppTables.h"
#include "match/replay/ReplayManager.h"
#include "runtime/device/Folders.h"
#include "tools/matches/HeadlessGame.h"

// Auto play without its recorder and with it, in memory and on disk: it should add less than 5 %.
static void MatchAutoPlay(benchmark::State& state) {
    AppTables::Initialize();
    Folders::Use("/tmp/rexball-bench");
    const bool isRecorded = state.range(0);
    DataCenter::Inst::replayMgr = isRecorded ? MakeShared<DataCenter::ReplayManager>() : nullptr;
    int n = 0;
    for (auto _ : state) {
        Match::Exhibition game = Match::Exhibition::OfSeed(uint64_t(++n));
        game.module = Match::PlayModuleType::SingleSimulation;
        Match::PlayedGame(game).PlayToEnd();
    }
    DataCenter::Inst::replayMgr = {};
}
BENCHMARK(MatchAutoPlay)->ArgName("recorded")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(20);
