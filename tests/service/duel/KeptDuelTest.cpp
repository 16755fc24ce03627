// A match of two outlives the service that it is played on.
#include <gmock/gmock.h>

#include "service/matches/KeptMatches.h"
#include "tests/service/duel/ScriptedDuel.h"

using namespace Service::Duel;
using enum Net::ReturnCode;

namespace {
struct KeptDuelTest : ScriptedDuel {
    static auto CountOf(Scorebook book) {
        if (book.isHalfOver()) book.ChangeHalf();
        return std::tuple(book.standing.inning, book.standing.isBottom, book.standing.outCount, book.score(away),
                          book.score(home), book.strikes, book.balls, book.teams[book.batting()].battingIndex,
                          Service::KeptMatches::Stored(book.Records()));
    }
    // What the store has of it, once a batter is up.
    std::optional<Scorebook> KeptBook() {
        const auto written = store.Value<std::string>("SELECT book FROM duel WHERE book IS NOT NULL");
        if (!written) return {};
        const Bytes bytes(written->begin(), written->end());
        PacketRead packet(bytes);
        FieldReader reader(packet);
        Scorebook kept = Book();
        kept.Fields(reader);
        return kept;
    }
};
}  // namespace

TEST_F(KeptDuelTest, OutlivesItsService) {
    Begin(9);
    for (int packets : {0, 25, 80, 100}) {
        SCOPED_TRACE(packets);
        PlayUntilLeeHasHeard(packets);
        NextRun next(*this);
        ASSERT_TRUE(next->ComeToLobby(next->kim));
        EXPECT_EQ(CountOf(next->Book()), CountOf(server.The<Rooms>().With(kim.account)->match->BookSoFar()))
            << "nobody takes a pitch back";
        next->GoBack(next->kim, home);
        next->PlayUntilKimHasHeard(20);
        ASSERT_TRUE(next->ComeToLobby(next->lee));
        next->GoBack(next->lee, away);
        next->Play();
        ASSERT_TRUE(next->games[home]->result && next->games[away]->result);
        EXPECT_EQ(next->Games(), 2);
        EXPECT_EQ(next->GamesOf(next->lee, "win"), next->GamesOf(next->kim, "lose"));
        EXPECT_FALSE(NextRun(*next)->ComeToLobby(next->kim)) << "it is booked";
    }
}

TEST_F(KeptDuelTest, IsKeptAtEachMomentAsItStands) {
    Begin(9);
    PlayWhile([&] {
        const auto kept = KeptBook();
        if (!kept) return !games[home]->result;
        const Scorebook seen = server.The<Rooms>().With(kim.account)->match->BookSoFar();
        EXPECT_EQ(CountOf(*kept), CountOf(seen)) << "after " << leeHeard << " packets";
        return !HasFailure();
    });
    EXPECT_TRUE(games[home]->result);
}

TEST_F(KeptDuelTest, IsKeptWithWhatOnlyItsFieldHasSeen) {
    using namespace Net;
    Begin(9);
    PlayWhile([&] { return games[home]->lastHeard != E_MATCH_THROW::id; });
    const Side batting = Book().batting();
    Net::N_MATCH_SITUATION told;
    told.situations = {{.cardTID = Book().teams[batting].batter(), .situation = +Match::GameSituationType::SB}};
    auto tell = [&](const auto& news) {
        (batting == home ? lee : kim).seat->Send(news);
        for (int i = 0; i < 20; ++i) server.Serve(0);
    };
    tell(told);
    EXPECT_EQ(KeptBook()->CountOf(batting, BatterRecordType::StealSuccess), 1);
    tell(Net::N_MATCH_DEFENDER_ERROR{Book().teams[Book().fielding()].pitcher()});
    EXPECT_EQ(KeptBook()->CountOf(Book().fielding(), PitcherRecordType::PError), 1) << "while the ball is alive";
}

TEST_F(KeptDuelTest, IsKeptWithItsSubstitutes) {
    Begin(9);
    games[home]->missesPitches = 1;
    PlayWhile([&] { return games[home]->lastHeard != Net::E_MATCH_PREPARE2THROW::id; });
    const Scorebook::Team& team = Book().teams[home];
    const auto fresh = std::ranges::find_if(team.players, [](auto& entry) {
        constexpr int rotation = 5;
        const int slot = entry.second.places.pitcherSlot;
        return slot >= rotation && slot != Net::MATCH_PLACES::none;
    });
    ASSERT_NE(fresh, team.players.end());
    const int reliever = fresh->first;
    kim.seat->Send(Net::N_MATCH_PAUSE{.isPause = true});
    kim.seat->Send(Net::N_MATCH_PLAYER_CHANGE{.changes = {{team.pitcher(), reliever}}});
    ASSERT_TRUE(Hears<Net::E_MATCH_PAUSE>(*kim.seat));
    for (int i = 0; i < 20; ++i) server.Serve(0);
    EXPECT_EQ(team.pitcher(), reliever);
    EXPECT_EQ(KeptBook()->teams[home].pitcher(), reliever);
}

TEST_F(KeptDuelTest, WhoFindsBackFirstWaitsForTheOther) {
    constexpr int someSteps = 30, longestWait = 61;
    Begin(9);
    PlayUntilLeeHasHeard(100);
    for (bool isOtherComing : {true, false}) {
        SCOPED_TRACE(isOtherComing);
        NextRun next(*this);
        next->GoBack(next->kim, home);
        next->PlayUntilKimHasHeard(someSteps);
        EXPECT_LT(next->kimHeard, someSteps) << "the computer would take the other's turn at bat";
        isOtherComing ? next->GoBack(next->lee, away) : next->Pass(longestWait);
        next->PlayUntilKimHasHeard(someSteps);
        EXPECT_EQ(next->kimHeard, someSteps);
    }
}

TEST_F(KeptDuelTest, WhoNeverComesBackToAServiceThatWasKilledHasNotLost) {
    constexpr int patience = 601;
    Begin(9);
    PlayUntilLeeHasHeard(100);
    {
        NextRun next(*this);
        ASSERT_TRUE(next->ComeToLobby(next->kim));
        next->Pass(patience);
        EXPECT_EQ(next->Games(), 0);
        for (Rival* rival : {&next->kim, &next->lee}) {
            EXPECT_FALSE(next->ComeToLobby(*rival));
            EXPECT_THAT(next->news, testing::ElementsAre(Told::BrokenOff));
        }
    }
    {
        NextRun next(*this);
        ASSERT_TRUE(next->ComeToLobby(next->kim));
        next->GoBack(next->kim, home);
        next->TakeSeatAgain(next->lee);
        next->DropOut(next->lee, away);  // while his game loads
        next->Play();
        EXPECT_EQ(next->GamesOf(next->kim, "win + draw + lose"), 1);
        EXPECT_EQ(next->Games(), 1) << "nothing of lee's";
    }
    DropOut(kim, home);
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    for (int i = 0; i < 20; ++i) server.Serve(1);
    NextRun next(*this);
    EXPECT_FALSE(next->ComeToLobby(next->lee)) << "he has given it up";
    next->Pass(patience);
    EXPECT_EQ(next->GamesOf(next->lee, "lose"), 1);
    EXPECT_EQ(next->GamesOf(next->kim, "win"), 1);
}

TEST_F(KeptDuelTest, WhoseServiceIsKilledAsItEndsHearsOfItLater) {
    Begin(2);
    Play();
    {
        NextRun next(*this);
        for (Rival* rival : {&next->kim, &next->lee}) {
            EXPECT_FALSE(next->ComeToLobby(*rival));
            EXPECT_THAT(next->news, testing::ElementsAre(Told::Ended));
            EXPECT_EQ(next->GamesOf(*rival, "win + draw + lose"), 1);
        }
    }
    DropOut(kim, home), DropOut(lee, away);
    Pass(2);
    for (Rival* rival : {&kim, &lee}) {
        ComeToLobby(*rival);
        EXPECT_THAT(news, testing::IsEmpty()) << "his match has told him";
    }
}

TEST_F(KeptDuelTest, WhoseHostClosesHisGameOverTheLastPlayFindsItBooked) {
    Begin(2);
    PlayWhile([&] { return !server.The<Rooms>().With(kim.account)->match->BookSoFar().isGameOver(); });
    ASSERT_EQ(Games(), 0);
    NextRun next(*this);
    for (Rival* rival : {&next->kim, &next->lee}) {
        EXPECT_FALSE(next->ComeToLobby(*rival));
        EXPECT_THAT(next->news, testing::ElementsAre(Told::Ended));
        EXPECT_EQ(next->GamesOf(*rival, "win + draw + lose"), 1);
    }
}

TEST_F(KeptDuelTest, OneThatCantBeReadAnyMoreIsBrokenOff) {
    for (const char* damage : {"UPDATE duel SET room = x'00'", "UPDATE duel SET book = x'00'"}) {
        SCOPED_TRACE(damage);
        Begin(9);
        PlayUntilLeeHasHeard(60);
        store.Run(damage);
        NextRun next(*this);
        for (Rival* rival : {&next->kim, &next->lee}) {
            EXPECT_FALSE(next->ComeToLobby(*rival));
            EXPECT_THAT(next->news, testing::ElementsAre(Told::BrokenOff));
        }
        EXPECT_EQ(next->store.Value<int>("SELECT count(*) FROM duel"), 0);
        next->Begin(3);
        DropOut(kim, home), DropOut(lee, away);
        for (Rival* rival : {&kim, &lee}) rival->game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        Pass(5);
    }
}
