#include <benchmark/benchmark.h>

#include <ctime>

#include "foundation/tables/AppTables.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "tools/matches/HeadlessGame.h"

namespace {
thread_local int64_t allocations = 0;

Match::Exhibition NthGame(int n) {
    AppTables::Initialize();
    Match::Exhibition game = Match::Exhibition::Scheduled(n);
    game.seed = n;
    return game;
}

double ProcessorMilliseconds() {
    timespec now;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return now.tv_sec * 1e3 + now.tv_nsec / 1e6;
}
}  // namespace

// For all benchmarks: it only counts.
void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, size_t) noexcept { std::free(memory); }

// Nine innings pitch by pitch, with the set-up. It should take less than a second.
static void MatchPlayedGame(benchmark::State& state) {
    int n = 0;
    for (auto _ : state) Match::PlayedGame(NthGame(++n)).PlayToEnd();
}
BENCHMARK(MatchPlayedGame)->Unit(benchmark::kMillisecond)->Iterations(10);

// No step should take 2 ms. One that stays in its state allocates only while the queues of new players are growing.
static void MatchSteps(benchmark::State& state) {
    int n = 0;
    double slowest = 0, slowestHit = 0, steps = 0, allocating = 0;
    for (auto _ : state) {
        Match::PlayedGame game(NthGame(++n));
        game.step = [&] {
            const auto& match = *Match::Instance::gameMgr;
            const auto before = match.GetGameState();
            const int64_t allocated = allocations;
            const double start = ProcessorMilliseconds();
            Match::Instance::FixedUpdate();
            double& record = match.GetGameState() == Match::GameStateType::Hit ? slowestHit : slowest;
            record = std::max(record, ProcessorMilliseconds() - start);
            allocating += match.GetGameState() == before && allocations != allocated;
            ++steps;
        };
        game.PlayToEnd();
    }
    state.counters = {
        {"steps", steps / n}, {"allocating", allocating / n}, {"slowest_ms", slowest}, {"slowest_hit_ms", slowestHit}};
}
BENCHMARK(MatchSteps)->Unit(benchmark::kMillisecond)->Iterations(10);
