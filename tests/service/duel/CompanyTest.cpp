/*
 * Tests the neighbours, players run by the server who keep a lone player company: in the search
 * for a match, as friends who can be invited, and as people who ask by themselves. A typical test
 * lets time pass until a room is there, then calls TakeSeatInRoom, BeginMatch and Play in that
 * order, because each uses what the one before has set up. The results are read from packets and
 * from the database. Time is moved by hand, on the server and, where it matters, on the calendar.
 */
#include "service/duel/Company.h"

#include "protocol/packets/InvitationPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "service/duel/QuickMatching.h"
#include "service/duel/Rooms.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/social/Friends.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/ScriptedGame.h"

using namespace Service::Duel;
using enum Net::ReturnCode;
using Service::Neighbours::firstAccount;

namespace {
// One player among neighbours.
struct CompanyTest : WithRivals {
    Rival kim = Enter("kim");
    // How far the calendar has been moved, so that TearDown can put it back for the tests that
    // follow.
    TimeSpan passed;

    // Neighbours act partly by chance; a fixed seed gives each test the same start.
    void SetUp() override { Random::SeedAll(1); }
    void TearDown() override { Clock::MoveDate(TimeSpan{-passed.ticks}); }

    // Also on the calendar.
    void PassMinutes(int minutes) {
        for (; minutes; --minutes) {
            Clock::MoveDate(TimeSpan::FromSeconds(60));
            passed.ticks += TimeSpan::FromSeconds(60).ticks;
            // 59 seconds skipped and one passed make the 60 by which the calendar has moved, so
            // both clocks stay together.
            server.skippedSeconds += 59;
            Pass(1);
        }
    }
    void TakeSeatInRoom() {
        ASSERT_TRUE(HearsOfMatch(kim));
        ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
        ASSERT_EQ(BringTeam(kim, 11), S_SUCCESS);
        auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER>(*kim.seat);
        ASSERT_TRUE(told);
        // The packet names both accounts by side. From it come side, which BeginMatch needs, and
        // neighbour, which is the account on the other side.
        side = told->teams[home].accountID == kim.account ? home : away;
        neighbour = told->teams[Other(side)].accountID;
        EXPECT_TRUE(Service::Neighbours::isOne(neighbour));
        EXPECT_FALSE(told->teams[Other(side)].accountName.empty());
        EXPECT_GT(told->teams[Other(side)].uniformTID, 0);
        EXPECT_EQ(told->players[Other(side)].size(), 25u);
    }
    void BeginMatch() {
        ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*kim.seat, Net::R_MATCHROOM_READY{1}), S_SUCCESS);
        // Leaves the server time to begin after he has said that he is ready.
        Pass(8);
        game.emplace(*kim.seat, side, 7u);
        game->Load();
    }
    // Plays both sides.
    void Play(bool winsHigh = false, int packets = INT32_MAX) {
        game->winsHigh = winsHigh;
        // Ends with the result, after the given number of packets, or after 300 rounds in a row
        // that bring nothing but latency packets, so a silent server can't hold up the test for
        // ever.
        for (int quiet = 0; quiet < 300 && packets > 0 && !game->result; ++quiet) {
            server.Serve(0);
            // In rounds 99, 199 and 299 of a silence 61 seconds are skipped, so that anything the
            // server waits for can run out before the loop gives up.
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            auto packet = kim.seat->Take();
            if (!packet) continue;
            game->Hear(*packet);
            --packets;
            if (game->lastHeard != Net::E_MATCH_LATENCY::id) quiet = 0;
        }
    }
    std::tuple<int, int, int> Tally(int opponent) {
        return store
            .Rows<int, int, int>("SELECT win, draw, lose FROM quickMatchTally WHERE account = ? AND opponent = ?",
                                 kim.account, opponent)
            .at(0);
    }
    int64_t Befriend(bool isOnline) {
        server.As(kim.account, Service::Neighbours::MoveIn);
        const int64_t now = Service::Day::UnixNow();
        // Takes the first neighbour after firstAccount who is in the wanted state right now. The
        // loop has no other end, so there has to be one.
        for (int who = firstAccount + 1;; ++who) {
            if (Service::Neighbours::IsOnline(who, now) != isOnline) continue;
            // One row for each direction, since a friendship is looked up from either side.
            store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", kim.account, who);
            return who;
        }
    }
    Net::ReturnCode Invite(int64_t who, uint8_t kind = 2, uint8_t isRematch = 0) {
        return Ask<Net::A_QUICKMATCH_EXERCISE_INVITE>(kim.game,
                                                      Net::R_QUICKMATCH_EXERCISE_INVITE{kind, 2, int(who), isRematch});
    }
    // He says yes four times out of five.
    bool GetsYesFrom(int64_t who, uint8_t kind = 2, uint8_t isRematch = 0) {
        // Ten tries, because with one refusal in five the chance that all are refused is 0.2 to
        // the tenth, about one in ten million.
        for (int tries = 0; tries < 10; ++tries) {
            EXPECT_EQ(Invite(who, kind, isRematch), S_SUCCESS);
            Pass(2);
            EXPECT_FALSE(server.The<Rooms>().With(kim.account)) << "it takes him a moment";
            Pass(9);
            auto answer = Hears<Net::E_QUICKMATCH_EXERCISE_ANSWER>(kim.game);
            // A yes ends it with true, no answer at all with false; only a refusal leads to
            // another try.
            if (!answer || answer->isAgree) return answer.has_value();
        }
        return false;
    }

    std::optional<ScriptedGame> game;
    Side side = home;
    int64_t neighbour = 0;
};
}  // namespace

TEST_F(CompanyTest, ASearchEndsWithAMatchThatCounts) {
    kim.Search();
    Pass(13);
    TakeSeatInRoom();
    BeginMatch();
    Play();
    ASSERT_TRUE(game->result);
    const auto [win, draw, lose] = Tally(1);
    // Who wins is left open; it only has to be booked exactly once.
    EXPECT_EQ(win + draw + lose, 1);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM quickMatchTally"), 1) << "a neighbour keeps no books";
    EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
    kim.seat.reset();
    // The rewards come over the lobby connection, after he has left his seat.
    EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(kim.game));
    EXPECT_TRUE(GetsYesFrom(neighbour, 1, 1)) << "to another match";
}

TEST_F(CompanyTest, WhoLeavesHasLost) {
    kim.Search();
    Pass(13);
    TakeSeatInRoom();
    BeginMatch();
    // Stops after 60 packets, in the middle of the match, with the play set in his favour. It is
    // booked as a loss all the same, and brings no experience.
    Play(true, 60);
    kim.seat.reset();
    Pass(2);
    EXPECT_EQ(Tally(1), std::tuple(0, 0, 1));
    EXPECT_EQ(store.Value<int>("SELECT exp FROM account WHERE id = ?", kim.account), 0);
}

TEST_F(CompanyTest, OneWhoIsFarBehindSometimesGivesUp) {
    constexpr int halves = 1000;
    auto share = [](int runsBehind) {
        int lost = 0;
        // Each true adds 1, so the share is the part of 1000 draws in which he gave up.
        for (int i = 0; i < halves; ++i) lost += Company::LosesHeart(runsBehind);
        return float(lost) / halves;
    };
    EXPECT_EQ(share(-5), 0) << "he leads";
    EXPECT_EQ(share(2), 0);
    // With 1000 draws the share strays by about 0.015, so the margin of 0.06 is some four times
    // that.
    EXPECT_NEAR(share(4), 0.3f, 0.06f);
    EXPECT_EQ(share(15), 1);
}

TEST_F(CompanyTest, ANeighbourGivesUpWhatIsLost) {
    kim.Search();
    Pass(13);
    TakeSeatInRoom();
    BeginMatch();
    // Played without a limit of packets, so the match goes on until it has a result, here because
    // the neighbour has had enough. It counts as a full win.
    Play(true);
    ASSERT_TRUE(game->result);
    EXPECT_EQ(game->result->inning, 8) << "of nine, and no sooner";
    EXPECT_EQ(Tally(1), std::tuple(1, 0, 0));
}

TEST_F(CompanyTest, FriendsAnswerWhenTheyAreOnline) {
    const int64_t absent = Befriend(false), present = Befriend(true);
    auto stateOf = [&](int64_t who) {
        Net::FRIEND_BASE told;
        // Describe needs the player's session, so it runs inside As, and the answer is carried out
        // through told.
        server.As(kim.account, [&](Service::Session& player) { told = Service::Friends::Describe(player, int(who)); });
        return told;
    };
    EXPECT_EQ(stateOf(absent).loginState, Net::FRIEND_BASE::Offline);
    EXPECT_GT(stateOf(absent).logoutSec, 0);
    EXPECT_EQ(stateOf(present).loginState, Net::FRIEND_BASE::Online);
    // Refused at once by the return code, while a friend who is online answers later in a packet
    // of his own.
    EXPECT_EQ(Invite(absent), E_EXERCISE_OFFLINE);
    ASSERT_TRUE(GetsYesFrom(present));
    TakeSeatInRoom();
    EXPECT_EQ(kim.called.gameType, 2);
    EXPECT_EQ(neighbour, present);
    EXPECT_EQ(stateOf(present).loginState, Net::FRIEND_BASE::Playing);
    // For these 30 seconds the neighbour must not hurry the match on, or the sides could no longer
    // be changed.
    Pass(30);
    EXPECT_EQ(Ask<Net::A_MATCHROOM_HOME_AWAY_CHANGE>(*kim.seat, Net::R_MATCHROOM_HOME_AWAY_CHANGE()), S_SUCCESS)
        << "he leaves him time to choose";
    // The sides have changed on the server, and game is made from side in BeginMatch, so it has to
    // follow.
    side = Other(side);
    BeginMatch();
    Play();
    EXPECT_TRUE(game->result);
}

TEST_F(CompanyTest, WhoIsMetIsHere) {
    const int64_t absent = Befriend(false);
    auto toldOf = [&] {
        Net::FRIEND_BASE told;
        server.As(kim.account,
                  [&](Service::Session& player) { told = Service::Friends::Describe(player, int(absent)); });
        return told;
    };
    ASSERT_EQ(toldOf().loginState, Net::FRIEND_BASE::Offline);
    // Brings the two together without an invitation, which a friend who is offline would refuse.
    server.The<QuickMatching>().Meet(QuickRoom::AgainstFriend, 2, kim.account, absent);
    Pass(1);
    EXPECT_EQ(toldOf().loginState, Net::FRIEND_BASE::Playing);
    server.The<Rooms>().Close(*server.The<Rooms>().With(kim.account));
    Pass(1);
    EXPECT_EQ(toldOf().loginState, Net::FRIEND_BASE::Online) << "he stays a little longer";
    PassMinutes(16);
    EXPECT_EQ(toldOf().loginState, Net::FRIEND_BASE::Offline);
    // His absence is counted from after this match; the time for which he had been away before no
    // longer shows.
    EXPECT_LT(toldOf().logoutSec, 16 * 60);
}

TEST_F(CompanyTest, FriendsAskByThemselvesNowAndThen) {
    // With twenty friends there are enough of them for some to ask within a day.
    for (int who = firstAccount + 1; who <= firstAccount + 20; ++who)
        store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", kim.account, who);
    kim.game.Send(Net::N_MAINSCENE_LOGIN_EVENT());
    for (int i = 0; i < 20; ++i) server.Serve(0);
    constexpr int hours = 24, minutesOfAnHour = 60;
    constexpr uint8_t isBusy = 1;
    // Lets a day pass minute by minute, 1440 of them, refuses each invitation with the given
    // denyType and returns how many came. Other packets are dropped.
    auto answerAll = [&](uint8_t denyType) {
        int calls = 0;
        for (int minute = 0; minute < hours * minutesOfAnHour; ++minute) {
            PassMinutes(1);
            while (auto packet = kim.game.Take()) {
                if (packet->id != Net::E_QUICKMATCH_EXERCISE_INVITE::id) continue;
                ++calls;
                kim.game.Send(Net::R_QUICKMATCH_EXERCISE_ANSWER{0, 2, 2, denyType});
                kim.game.Send(Net::N_MAINSCENE_LOGIN_EVENT());  // he is back in the lobby
                for (int i = 0; i < 20; ++i) server.Serve(0);
            }
        }
        return calls;
    };
    const int asked = answerAll(0);
    EXPECT_GE(asked, 3);
    EXPECT_LE(asked, 10) << "never again for two hours";
    // A plain refusal keeps them away for a while, but being busy doesn't, so the second day must
    // bring more calls than the first.
    EXPECT_GT(answerAll(isBusy), asked) << "who couldn't ask him tries again";
}

TEST_F(CompanyTest, SomeOfThoseWhomHeHasPlayedAskToBeHisFriends) {
    const int64_t known = Befriend(true);
    auto meetEverybody = [&] {
        for (auto& who : Service::NeighbourTBL::GetDatas())
            Service::Friends::HaveMet(server, kim.account, who.accountID);
        // Counts all requests to him, not just the new ones, so the same number after a second
        // round means that none was added.
        return *store.Value<int>("SELECT count(*) FROM friendRequest WHERE receiver = ?", kim.account);
    };
    const int asked = meetEverybody();
    EXPECT_GT(asked, 0);
    EXPECT_LT(asked, std::ssize(Service::NeighbourTBL::GetDatas())) << "not everybody likes everybody";
    EXPECT_EQ(meetEverybody(), asked) << "nobody asks twice";
    // No row gives an empty optional, which is what the check wants: no request from somebody who
    // is a friend already.
    EXPECT_FALSE(store.Value<int>("SELECT 1 FROM friendRequest WHERE sender = ?", known)) << "he is a friend already";
}
