#include <benchmark/benchmark.h>

#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/LadderPackets.h"
#include "tests/service/market/Market.h"

namespace {
// A login and what the lobby asks of the neighbours, after so many days away.
void ComeBack(benchmark::State& state) {
    WithMarket market;
    for (auto _ : state) {
        state.PauseTiming();
        Clock::MoveDate(TimeSpan::FromDays(double(state.range(0))));
        state.ResumeTiming();
        Trader player(*market.server, market.port, "somebody");
        player.Ask<Net::A_MAINSCENE_RANKERBREAK>(Net::R_MAINSCENE_RANKERBREAK());
        player.Ask<Net::A_VERSUS_HIGHLIGHT_INFO>(Net::R_VERSUS_HIGHLIGHT_INFO());
    }
}
BENCHMARK(ComeBack)->Arg(1)->Arg(365)->Unit(benchmark::kMillisecond);
}  // namespace
