/*
 * Times ladder requests against a service that runs in the same thread, with its store in memory.
 * LadderClub logs in, creates a club and plays five placement matches while it is constructed, so
 * the loops start with a club that has its place. Ask sends a request and lets the server work
 * until the answer arrives. FindRival and LookAfterAMonth also change the store off the clock, so
 * that each pass has the same work to do.
 */
#include <benchmark/benchmark.h>

#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "foundation/tables/TableRegister.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "protocol/packets/PlacementPackets.h"
#include "runtime/base/Clock.h"
#include "tests/service/Client.h"

namespace {
// A club with a place on the highlight ladder and its service, in one thread.
struct LadderClub {
    // The members are ready before this body runs, so the tables are loaded and the client is
    // logged in.
    LadderClub() {
        Ask<Net::A_MYCLUB_CREATE>(Net::R_MYCLUB_CREATE{1});
        for (int match = 1; match <= 5; ++match) {
            Ask<Net::A_VERSUS_PLACEMENT_MATCH_START>(Net::R_VERSUS_PLACEMENT_MATCH_START{{4}});
            // Added between start and end, so that a match seems played without waiting. After
            // five matches it stands 3,000 seconds ahead.
            server.playedAhead += 600;  // seconds that a match takes
            const int team = MyClubPlacementMatchTeamTBL::GetDatas(match)[0].teamTID;
            Ask<Net::A_VERSUS_PLACEMENT_MATCH_END>(Net::R_VERSUS_PLACEMENT_MATCH_END{4, 1, team, 1, 4});
        }
    }
    template <class Answer>
    void Ask(const auto& request) {
        client.Send(request);
        // Next is given the server because no other thread runs it. Packets that come before the
        // answer are dropped, and when none is left the loop ends and the error is thrown.
        while (auto packet = client.Next(&server))
            if (packet->id == Answer::id) return;
        throw Error("no answer");
    }

    static void LoadTables() {
        for (ITable* table : TableRegister::Known()) table->Initialize();
    }

    // Members are initialized in the order they are declared, so this one has to stay first: the
    // tables come before the store and server, and the server before the client that logs in to
    // it. The comma runs the void function and gives true.
    const bool isLoaded = (LoadTables(), true);
    Service::Store store{":memory:"};
    Service::Server server{store, Guid::Random()};
    Client client = LogIn();

private:
    Client LogIn() {
        Client game(server.Listen(SERVER_TYPE::GSERVER), server.client);
        // Both requests go out before an answer is read. The loop passes over the login's answer
        // and stops at that of the creation.
        game.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = "kim"}, "a long secret of kim"});
        game.Send(Net::R_ACCOUNT_CREATE());
        while (auto packet = game.Next(&server))
            if (packet->id == Net::A_ACCOUNT_CREATE::id) break;
        return game;
    }
};

// From the request to its answer, with the way there and back.
template <class Answer>
void AskLadder(benchmark::State& state, const auto& request) {
    LadderClub club;
    for (auto _ : state) club.Ask<Answer>(request);
}
void OpenLadder(benchmark::State& state) {
    AskLadder<Net::A_VERSUS_HIGHLIGHT_INFO>(state, Net::R_VERSUS_HIGHLIGHT_INFO());
}
void RankByHomeRuns(benchmark::State& state) {
    AskLadder<Net::A_VERSUS_USER_TOP_RANK>(state, Net::R_VERSUS_USER_TOP_RANK{3, 4, 1});
}
void RankBatters(benchmark::State& state) {
    AskLadder<Net::A_VERSUS_PLAYER_BATTER_TOP_RANK>(state, Net::R_VERSUS_PLAYER_BATTER_TOP_RANK{{4, 0, 1}});
}
BENCHMARK(OpenLadder)->Unit(benchmark::kMillisecond);
BENCHMARK(RankByHomeRuns)->Unit(benchmark::kMillisecond);
BENCHMARK(RankBatters)->Unit(benchmark::kMillisecond);

void FindRival(benchmark::State& state) {
    LadderClub club;
    for (auto _ : state) {
        club.Ask<Net::A_VERSUS_HIGHLIGHT_Q_JOIN>(Net::R_VERSUS_HIGHLIGHT_Q_JOIN{.retryCount = 1});
        state.PauseTiming();
        // Joining can leave a match behind. With the table emptied, the next pass searches from
        // the same state.
        club.store.Run("DELETE FROM ladderMatch");
        state.ResumeTiming();
    }
}
BENCHMARK(FindRival)->Unit(benchmark::kMillisecond);

// The first answer after a month closes the week that was played, and pays for it.
void LookAfterAMonth(benchmark::State& state) {
    constexpr double month = 30 * 24 * 3600;
    // A fixed date, so weeks and months fall alike in every run. It is set before the club plays
    // its matches.
    Clock::SetUtcNow(DateTime::Of(2026, 5, 12));
    LadderClub club;
    for (auto _ : state) {
        state.PauseTiming();
        // Nine wins go into the current season before each jump, so that there is something to pay
        // for.
        club.store.Run("UPDATE ladderSeason SET win = 9 WHERE season = (SELECT season FROM ladderClock)");
        Clock::MoveDate(TimeSpan::FromSeconds(month));
        state.ResumeTiming();
        club.Ask<Net::A_VERSUS_HIGHLIGHT_INFO>(Net::R_VERSUS_HIGHLIGHT_INFO());
    }
}
// The count is fixed because each pass moves the date: 50 times 30 days is 1,500 days, about four
// years.
BENCHMARK(LookAfterAMonth)->Unit(benchmark::kMillisecond)->Iterations(50);
}  // namespace
