#include <benchmark/benchmark.h>

#include "net/LocalService.h"
#include "runtime/base/Format.h"
#include "service/server/Store.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
bool PlayWalk(const TemporaryFolder& data, std::string_view walk) {
    const auto game = std::filesystem::path(LocalService::BesideTheGame()).parent_path().parent_path() / "rexball";
    return std::system(Format("{0} --headless --data {1} --drive {2}", game.string(), data.path, walk).c_str()) == 0;
}

// The real game with its own service, from its start through the login to the last result.
void SeasonOf144ByAutoPlay(benchmark::State& state) {
    constexpr int games = 144, quickTicket = 14, levelBefore = 4;
    TemporaryFolder data;
    if (!PlayWalk(data, "tests/walks/season/new-club.walk")) return state.SkipWithError("no club was founded");
    {
        Service::Store store(data / "service.db");
        store.Run("UPDATE item SET count = ? WHERE tid = ?", games, quickTicket);
        store.Run("INSERT INTO seasonLevel SELECT account, ?, 1, 1, 1 FROM club", levelBefore);
    }
    for (auto _ : state)
        if (!PlayWalk(data, "bench/season-144.walk")) state.SkipWithError("the season wasn't played to its end");
}
BENCHMARK(SeasonOf144ByAutoPlay)->Unit(benchmark::kSecond)->UseRealTime()->Iterations(1);
}  // namespace
