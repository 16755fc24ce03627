#include <benchmark/benchmark.h>

#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/tables/AppTables.h"
#include "tools/matches/SimulatedSeason.h"

// Five simulated games, counted, and the standings, leaders and awards after them.
static void SeasonRound(benchmark::State& state) {
    using namespace MyClub::Season;
    AppTables::Initialize();
    ScheduleManager& league = OpenSeason(5, 202001, 0, false);
    for (int round = 0; auto _ : state) {
        league.Reset(SeriesType::PennantRace, ++round, MatchState::Waiting);
        if (!league.ApplyNextRound() || !league.ApplyRoundFinish(false) || !league.ApplyRoundResult())
            state.SkipWithError("the round can't be played");
        benchmark::DoNotOptimize(league.playerAwardMgr());
    }
}
BENCHMARK(SeasonRound)->Iterations(144)->Unit(benchmark::kMillisecond);
