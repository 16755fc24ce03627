#include "service/duel/LiveMatch.h"

#include <gmock/gmock.h>

#include "service/duel/Rooms.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/ScriptedGame.h"

using namespace Service::Duel;
using enum Net::ReturnCode;

namespace {
struct LiveMatchTest : WithRivals {
    Rival kim = Enter("kim"), lee = Enter("lee");

    void Begin(unsigned seed) {
        kim.Search(), lee.Search();
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        const std::pair<Rival*, int> both[] = {{&kim, 11}, {&lee, 12}};
        for (auto [rival, team] : both) ASSERT_EQ(TakeSeat(*rival), S_SUCCESS);
        for (auto [rival, team] : both) ASSERT_EQ(BringTeam(*rival, team), S_SUCCESS);
        for (auto [rival, team] : both)
            ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*rival->seat, Net::R_MATCHROOM_READY{1}), S_SUCCESS);
        games[home].emplace(*kim.seat, home, seed), games[away].emplace(*lee.seat, away, seed + 1);
        for (auto& game : games) game->Load();
    }

    enum Leaving { Stays, HangsUp, FallsSilent, TalksNonsense };
    // Until nothing more happens. Lee leaves once he has heard so many packets.
    void Play(Leaving leaving = Stays, int packetsUntilThen = 0) {
        for (int quiet = 0; quiet < 400; ++quiet) {
            server.Serve(0);
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            if (quiet % 50 == 49 && leaving == TalksNonsense && !games[away])
                lee.seat->Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Wait});  // nobody has asked him that
            if (auto packet = kim.seat->Take()) {
                games[home]->Hear(*packet);
                if (games[home]->lastHeard != Net::PROTOCOL_TYPE_AX::E_MATCH_LATENCY) quiet = 0;
            }
            if (!games[away]) continue;
            if (auto packet = lee.seat->Take()) games[away]->Hear(*packet), quiet = 0, --packetsUntilThen;
            if (leaving == Stays || packetsUntilThen > 0) continue;
            games[away].reset();
            if (leaving == HangsUp) lee.seat.reset();
        }
    }
    int KimsLead() const {
        int lead = 0;
        for (auto& half : games[home]->result->scores) lead += half.inningType == home ? half.runs : -half.runs;
        return lead;
    }
    int GamesOf(const Rival& rival, const char* what) {
        return store
            .Value<int>(std::string("SELECT ") + what + " FROM quickMatchTally WHERE account = ? AND opponent = 1",
                        rival.account)
            .value_or(0);
    }

    BothSides<std::optional<ScriptedGame>> games;
};
}  // namespace

TEST_F(LiveMatchTest, IsPlayedToItsEndAndBookedOnce) {
    int64_t exp = 0;
    for (unsigned seed = 0; seed < 20; seed += 2) {
        SCOPED_TRACE(seed);
        Begin(seed);
        Play();
        ASSERT_TRUE(games[home]->result && games[away]->result)
            << +games[home]->lastHeard << ", " << +games[away]->lastHeard;
        EXPECT_EQ(GamesOf(kim, "win + draw + lose"), int(seed / 2 + 1));
        EXPECT_EQ(GamesOf(lee, "win"), GamesOf(kim, "lose"));
        EXPECT_GE(games[home]->result->inning, 9);
        kim.seat.reset(), lee.seat.reset();
        auto paid = Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(kim.game);
        ASSERT_TRUE(paid && paid->rewards.size() == 1);
        EXPECT_EQ(paid->rewards[0].value, KimsLead() > 0 ? 60 : KimsLead() < 0 ? 30 : 45);
        EXPECT_EQ(paid->accountExp, exp += paid->rewards[0].value);
        Pass(2);
    }
}

TEST_F(LiveMatchTest, WhoeverStaysFinishesIt) {
    int matches = 0, defeats = 0;
    for (Leaving leaving : {HangsUp, FallsSilent, TalksNonsense})
        for (int packets : {0, 1, 3, 5, 6, 8, 9, 10, 11, 14, 23, 60, 200}) {
            SCOPED_TRACE(testing::Message() << (leaving == HangsUp       ? "gone"
                                                : leaving == FallsSilent ? "silent"
                                                                         : "nonsense")
                                            << " after " << packets);
            Begin(unsigned(packets));
            Play(leaving, packets);
            ASSERT_TRUE(games[home]->result) << +games[home]->lastHeard;
            ++matches;
            EXPECT_EQ(GamesOf(kim, "win + draw + lose"), matches);
            EXPECT_EQ(GamesOf(lee, "lose"), matches) << "he left";
            EXPECT_EQ(GamesOf(kim, "lose"), defeats += KimsLead() < 0);
            kim.seat.reset(), lee.seat.reset();
            Pass(2);
        }
}

TEST_F(LiveMatchTest, WhoWalksOneAfterTheOtherIsWarnedInTime) {
    constexpr int limit = 4, ballsOfAWalk = 4;
    Begin(1);
    Rival* const rivals[] = {&lee, &kim};  // kim pitches first
    BothSides<std::vector<std::pair<bool, int>>> told;
    for (auto& game : games) game->onlySeesBalls = true;
    auto isPunished = [](auto& words) { return !words.empty() && words.back().first; };
    auto playUntil = [&](auto isDone) {
        for (int quiet = 0, turns = 0; quiet < 400 && !isDone(); ++quiet) {
            server.Serve(0);
            for (Side side : {away, home}) {
                auto packet = rivals[side]->seat->Take();
                if (!packet) continue;
                quiet = 0;
                PacketRead body(packet->body);
                if (packet->id == +Net::E_BM_USER_OUT::id) {
                    const auto news = ReadFields<Net::E_BM_USER_OUT>(body);
                    told[side].emplace_back(news.isPenalty, news.walksInARow);
                } else if (side == home && games[home]->onlySeesBalls && packet->id == +Net::E_MATCH_STATUS::id &&
                           ReadFields<Net::E_MATCH_STATUS>(body).status == +Net::MatchStatus::TurnEnd) {
                    ASSERT_EQ(int(told[home].size()), ++turns / ballsOfAWalk) << "his game tells him as the turn ends";
                }
                games[side]->Hear(*packet);
            }
        }
    };
    playUntil([&] { return std::ranges::all_of(told, isPunished); });
    EXPECT_THAT(told[home], testing::ElementsAre(std::pair(false, 1), std::pair(false, 2), std::pair(false, 3),
                                                 std::pair(false, limit), std::pair(true, limit)));
    EXPECT_THAT(told[away], testing::ElementsAre(std::pair(true, limit)));

    for (auto& game : games) game->onlySeesBalls = false;
    playUntil([&] { return !told[home].back().first; });
    EXPECT_EQ(told[home].back(), std::pair(false, 0)) << "the half inning is over";
}

// His own game would let him do none of this for ever.
TEST_F(LiveMatchTest, NobodyHoldsUpAMatchForEver) {
    const std::pair<const char*, void (*)(ScriptedGame&)> ways[] = {
        {"only balls", [](ScriptedGame& game) { game.onlySeesBalls = true; }},
        {"only pick-offs", [](ScriptedGame& game) { game.onlyPicksOff = true; }},
        {"only home runs", [](ScriptedGame& game) { game.onlyHitsHomeRuns = true; }},
    };
    for (auto& [how, hold] : ways) {
        SCOPED_TRACE(how);
        Begin(7);
        hold(*games[away]);
        Play();
        EXPECT_TRUE(games[home]->result);
        kim.seat.reset(), lee.seat.reset();
        Pass(2);
    }
}

TEST_F(LiveMatchTest, TwoWhoHaveLostTheThreadBeginAgainWithTheBatter) {
    Begin(3);
    for (auto& game : games) game->missesPitches = 1;
    Play();
    ASSERT_TRUE(games[home]->result && games[away]->result);
    EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
}

TEST_F(LiveMatchTest, AFloodDoesNotReachTheOther) {
    constexpr int words = 5000, mostPassedOn = 400;
    Begin(1);
    for (int i = 0; i < 100; ++i) server.Serve(0);  // both have loaded, and neither says anything
    int heard = 0;
    for (int i = 0; i < words; ++i) kim.seat->Send(Net::N_MATCH_SWITCH_DEFFORM{{1}});
    for (int quiet = 0; quiet < 100; ++quiet) {
        server.Serve(0);
        while (lee.seat->Take()) ++heard, quiet = 0;
    }
    EXPECT_GT(heard, 100) << "he may shift his fielders";
    EXPECT_LT(heard, mostPassedOn);
}
