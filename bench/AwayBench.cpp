/*
 * Times what a returning player waits for: connecting to the market's server and asking seven
 * lobby questions, one after another. The server lives through the whole run, while each pass
 * moves the clock off the record and then brings a new Trader.
 */
#include <benchmark/benchmark.h>

#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/ContentsLockPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "tests/service/market/Market.h"

namespace {
// What the lobby asks before it opens, of all that goes on without the player.
void OpenLobby(Trader& player) {
    using namespace Net;
    player.Ask<A_QUICKMATCH_RECORDS>(R_QUICKMATCH_RECORDS());
    player.Ask<A_MAINSCENE_SEASON_INFO>(R_MAINSCENE_SEASON_INFO());
    player.Ask<A_MAINSCENE_VERSUS_ACTION_INFO>(R_MAINSCENE_VERSUS_ACTION_INFO());
    player.Ask<A_MAINSCENE_VERSUS_HIGHLIGHT_INFO>(R_MAINSCENE_VERSUS_HIGHLIGHT_INFO());
    player.Ask<A_MAINSCENE_TODAYLIVE_STATUS>(R_MAINSCENE_TODAYLIVE_STATUS());
    player.Ask<A_MAINSCENE_CONTENTS_LOCK_LIST>(R_MAINSCENE_CONTENTS_LOCK_LIST());
    player.Ask<A_MAINSCENE_RANKERBREAK>(R_MAINSCENE_RANKERBREAK());
}

// After so many days away.
void ComeBack(benchmark::State& state) {
    WithMarket market;
    for (auto _ : state) {
        state.PauseTiming();
        // Moved before each pass and not once up front, because the pass before may already have
        // settled the days gone by.
        Clock::MoveDate(TimeSpan::FromDays(double(state.range(0))));
        state.ResumeTiming();
        // Made inside the timed part, so connecting counts as well.
        Trader player(*market.server, market.port, "somebody");
        OpenLobby(player);
    }
}
BENCHMARK(ComeBack)->Arg(1)->Arg(365)->Unit(benchmark::kMillisecond);
}  // namespace
