#include "service/versus/LiveMatch.h"

#include "service/versus/Rooms.h"
#include "tests/service/versus/Rivals.h"
#include "tests/service/versus/ScriptedGame.h"

using namespace Service::Versus;

namespace {
struct VersusMatch : WithRivals {
    Rival kim = Enter("kim"), lee = Enter("lee");

    void Begin(unsigned seed) {
        kim.Search(), lee.Search();
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        for (auto [rival, team] : {std::pair(&kim, 11), {&lee, 12}}) {
            ASSERT_EQ(TakeSeat(*rival), Net::ReturnCode::S_SUCCESS);
            ASSERT_EQ(BringTeam(*rival, team), Net::ReturnCode::S_SUCCESS);
        }
        for (Rival* rival : {&kim, &lee})
            Ask<Net::A_MATCHROOM_READY>(*rival->seat, Net::R_MATCHROOM_READY{1});
        games[home].emplace(*kim.seat, home, seed), games[away].emplace(*lee.seat, away, seed + 1);
        for (auto& game : games) game->Load();
    }

    // Until both know the result, or nothing more happens. After that many packets to the visitor he is gone.
    void Play(int packetsUntilLeeLeaves = INT32_MAX) {
        for (int quiet = 0; quiet < 200; ++quiet) {
            server.Serve(0);
            if (auto packet = kim.seat->Take()) games[home]->Hear(*packet), quiet = 0;
            if (!lee.seat) {
                if (quiet == 100) server.skippedSeconds += 61;
                continue;
            }
            if (auto packet = lee.seat->Take()) games[away]->Hear(*packet), quiet = 0, --packetsUntilLeeLeaves;
            if (packetsUntilLeeLeaves <= 0) lee.seat.reset(), games[away].reset();
        }
    }
    int GamesOf(const Rival& rival, const char* what) {
        return store.Value<int>(std::string("SELECT ") + what + " FROM quickMatchTally WHERE account = ? AND opponent = 1",
                                rival.account)
            .value_or(0);
    }

    BothSides<std::optional<ScriptedGame>> games;
};
}  // namespace

TEST_F(VersusMatch, IsPlayedToItsEndAndBookedOnce) {
    for (unsigned seed = 0; seed < 20; seed += 2) {
        SCOPED_TRACE(seed);
        Begin(seed);
        Play();
        ASSERT_TRUE(games[home]->result && games[away]->result)
            << NameOf(games[home]->lastHeard) << ", " << NameOf(games[away]->lastHeard);
        EXPECT_EQ(GamesOf(kim, "win + draw + lose"), int(seed / 2 + 1));
        EXPECT_EQ(GamesOf(lee, "win"), GamesOf(kim, "lose"));
        EXPECT_GE(games[home]->result->inning, 9);
        kim.seat.reset(), lee.seat.reset();
        Pass(2);
    }
}

TEST_F(VersusMatch, WhoeverStaysFinishesIt) {
    int matches = 0;
    for (int packets : {1, 3, 5, 6, 8, 9, 10, 11, 14, 23, 60, 200}) {
        SCOPED_TRACE(packets);
        Begin(unsigned(packets));
        Play(packets);
        ASSERT_TRUE(games[home]->result) << NameOf(games[home]->lastHeard);
        ++matches;
        EXPECT_EQ(GamesOf(kim, "win + draw + lose"), matches);
        EXPECT_EQ(GamesOf(lee, "lose"), matches) << "he left";
        kim.seat.reset();
        Pass(2);
    }
}
