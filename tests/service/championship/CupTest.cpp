#include "tests/service/championship/Contest.h"

using namespace Service::Cups;
using Service::Versus::away, Service::Versus::home, Service::Versus::Side;
using enum Net::ReturnCode;

namespace {
struct CupRooms : WithContest {
    Contestant kim = Come("kim"), lee = Come("lee");

    Cup CupOf(const Contestant& who) { return Cup::Of(store, who.account).value(); }
    // His match on the match server, against the computer when nobody else comes.
    void Play(Contestant& player, int packets = INT32_MAX) {
        const auto told = Hears<Net::E_NETOWRKMATCH_MATCH_ENTER_MYCLUB>(*player.seat);
        ASSERT_TRUE(told);
        const Side side = told->teams[home].userID == player.account ? home : away;
        ScriptedGame game(*player.seat, side, 7);
        game.Load();
        for (int quiet = 0; quiet < 300 && packets > 0 && !game.result; ++quiet) {
            server.Serve(0);
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            if (auto packet = player.seat->Take()) {
                game.Hear(*packet);
                --packets;
                if (game.lastHeard != Net::PROTOCOL_TYPE_AX::E_MATCH_LATENCY) quiet = 0;
            }
        }
        EXPECT_EQ(game.result.has_value(), packets > 0);
    }
    Net::ReturnCode TakeMatch(Contestant& player, uint32_t secret) {
        return TakeSeat(player, player.login, int32_t(secret));
    }
};
}  // namespace

TEST_F(CupRooms, ALonePlayerGetsThroughAWholeOne) {
    Open(kim, Room(0, isFree, upTo8));
    Ask<Net::A_CHAMP_STARTTIME_REDUCTION>(*kim.hall, Net::R_CHAMP_STARTTIME_REDUCTION());
    EXPECT_EQ(CupOf(kim).members.size(), 1u) << "nobody is there yet";
    Later(45);
    auto info = Info(kim);
    EXPECT_EQ(info.members.size(), 5u);
    EXPECT_EQ(info.cards.size(), 25u);
    EXPECT_EQ(Ask<Net::A_CHAMP_STARTTIME_REDUCTION>(*kim.hall, Net::R_CHAMP_STARTTIME_REDUCTION()), S_SUCCESS);
    EXPECT_EQ(Ask<Net::A_CHAMP_STARTTIME_REDUCTION>(*kim.hall, Net::R_CHAMP_STARTTIME_REDUCTION()),
              E_CHAMP_ALREADY_STARTING);
    Later(60);
    auto start = Hears<Net::E_CHAMP_TOURNAMENT_START>(*kim.hall);
    ASSERT_TRUE(start);
    EXPECT_EQ(start->matches.size(), 7u) << "all rounds";
    EXPECT_EQ(start->roundNo, 1);

    for (int rounds = 0; CupOf(kim).state == ChampState::Tournament; ++rounds) {
        ASSERT_LT(rounds, 6);
        Cup cup = CupOf(kim);
        const int seed = cup.MemberOf(kim.account)->seed;
        if (const Pairing* match = cup.bracket.OpenOf(seed); !match || match->roundNo != cup.round) {
            Later(25);  // the others are quick
            continue;
        }
        Start(kim);
        ASSERT_EQ(code, S_SUCCESS);
        const auto called = Hears<Net::E_MATCH_MATCHING_CHAMP>(*kim.hall);
        ASSERT_TRUE(called);
        EXPECT_EQ(called->seedNo, seed);
        ASSERT_EQ(TakeMatch(kim, called->matchID), S_SUCCESS);
        Play(kim);
        kim.seat.reset();
        EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_MATCH_END_CHAMP>(kim.game));
        Later(25);
    }
    const auto reward = Get<Net::A_CHAMP_TOURNAMENT_REWARD>(*kim.hall, Net::R_CHAMP_TOURNAMENT_REWARD());
    EXPECT_EQ(code, S_SUCCESS);
    EXPECT_EQ(reward.roomName, "Sunday Cup");
    EXPECT_NE(reward.winner.profile.user.accountName, "");
    EXPECT_EQ(Posted(kim, prize), 0) << "nobody has paid for it";
    Open(kim);
}

TEST_F(CupRooms, ARoomWithAPinIsForWhoKnowsIt) {
    const int room = Open(kim, Room(1234));
    auto list = Get<Net::A_CHAMP_DEFAULT_LIST>(lee.game, Net::R_CHAMP_DEFAULT_LIST{1, 10});
    EXPECT_GT(list.maxCount, 1) << "invented people have rooms too";
    for (auto& listed : list.rooms) EXPECT_EQ(listed.password, 0);
    EXPECT_EQ(Get<Net::A_CHAMP_JOININFO>(lee.game, Net::R_CHAMP_JOININFO{room}).room.password, 0);
    EXPECT_EQ(Get<Net::A_CHAMP_JOININFO>(kim.game, Net::R_CHAMP_JOININFO{room}).room.password, 1234);
    EXPECT_EQ(Join(lee, room), E_CHAMP_INVALID_PASSWORD);
    EXPECT_EQ(EnterHall(lee, room), E_CHAMP_NOT_EXISTS);
    for (int guess = 1; guess < 5; ++guess) EXPECT_EQ(Join(lee, room, guess), E_CHAMP_INVALID_PASSWORD);
    EXPECT_EQ(Join(lee, room, 1234), E_CHAMP_INVALID_PASSWORD) << "he has guessed too often";
    Pass(61);
    EXPECT_EQ(Join(lee, room, 1234), S_SUCCESS);
    EXPECT_TRUE(Hears<Net::E_CHAMP_JOIN>(*kim.hall));
    Open(kim = Come("park"), Room(7));
}

TEST_F(CupRooms, FeesGoBackOrIntoThePot) {
    const int room = Open(kim, Room(0, costs500));
    EXPECT_EQ(Gold(kim), 9500);
    ASSERT_EQ(Join(lee, room), S_SUCCESS);
    EXPECT_EQ(Ask<Net::A_CHAMP_JOIN_CANCEL>(*kim.hall, Net::R_CHAMP_JOIN_CANCEL()), E_CHAMP_QUIT_FAIL_IS_EXISTS_MEMBER);
    EXPECT_EQ(Ask<Net::A_CHAMP_JOIN_CANCEL>(*lee.hall, Net::R_CHAMP_JOIN_CANCEL()), S_SUCCESS);
    EXPECT_EQ(Posted(lee, feeBack), 500);
    Later(200);
    EXPECT_TRUE(Hears<Net::E_CHAMP_CANCEL>(*kim.hall)) << "he is alone, since nobody is invented where gold is paid";
    EXPECT_EQ(Posted(kim, feeBack), 500);

    const int next = Open(kim, Room(0, costs500));
    ASSERT_EQ(Join(lee, next), S_SUCCESS);
    Later(185);
    Later(25);  // nobody meets anybody in the first round
    Start(lee);
    EXPECT_EQ(Info(kim).members[1].isReady + Info(kim).members[0].isReady, 1);
    Later(15 * 60);  // kim doesn't come
    EXPECT_EQ(CupOf(kim).state, ChampState::Reward);
    EXPECT_EQ(Posted(lee, prize), 600);
    EXPECT_EQ(Posted(kim, prize), 300);
    EXPECT_EQ(letters, 1);
}

// Whatever happens to the service meanwhile.
TEST_F(CupRooms, GoOnWhileTheServiceIsOff) {
    const int room = Open(kim, Room(0, costs500, upTo8));
    std::vector<Contestant> others;
    for (int i = 0; i < 4; ++i) {
        others.push_back(Come("guest" + std::to_string(i)));
        ASSERT_EQ(Join(others.back(), room), S_SUCCESS);
    }
    Later(24 * 3600);
    EXPECT_EQ(CupOf(kim).state, ChampState::End);
    int64_t paid = Posted(kim, prize);
    for (auto& other : others) paid += Posted(other, prize);
    EXPECT_EQ(paid, 5 * 500 * 90 / 100);
    for (int visit = 0; visit < 2; ++visit) {
        kim.game.Send(Net::R_CHAMP_DEFAULT_LIST{1, 10});
        kim.game.Send(Net::R_CHAMP_LOBBY_INFO());
        int told = 0;
        while (auto packet = kim.game.Next(&server)) {
            told += packet->id == +Net::E_CHAMP_TOURNAMENT_REWARD_EX::id;
            if (packet->id == +Net::A_CHAMP_LOBBY_INFO::id) break;
        }
        EXPECT_EQ(told, visit == 0);
    }
    Open(kim);
}

TEST_F(CupRooms, WhoLeavesHisMatchFindsItAsItWas) {
    Open(kim);
    Later(185);
    Start(kim);
    auto called = Hears<Net::E_MATCH_MATCHING_CHAMP>(*kim.hall);
    ASSERT_TRUE(called);
    ASSERT_EQ(TakeMatch(kim, called->matchID), S_SUCCESS);
    Play(kim, 60);
    kim.seat.reset();
    Pass(200);
    auto isPlaying = [](const Pairing& match) { return match.matchState == +MatchState::Playing; };
    const auto info = Info(kim);
    EXPECT_EQ(std::ranges::count_if(info.matches, isPlaying), 1);
    const auto seat = Get<Net::A_CHAMP_MATCH_CONTINUE>(*kim.hall, Net::R_CHAMP_MATCH_CONTINUE());
    ASSERT_EQ(code, S_SUCCESS);
    EXPECT_EQ(seat.matchID, called->matchID);
    ASSERT_EQ(TakeMatch(kim, seat.matchID), S_SUCCESS);
    Play(kim);
    Cup cup = CupOf(kim);
    const int seed = cup.Require(kim.account).seed;
    EXPECT_TRUE(cup.bracket.IsBeaten(seed) || cup.bracket.Reached(seed) == 2);
}
