#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/PlacementPackets.h"
#include "service/duel/Rooms.h"
#include "service/ladder/Rankings.h"
#include "service/neighbours/Neighbours.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/ScriptedGame.h"

using namespace Service::Duel;
using enum Net::ReturnCode;

namespace {
// Two clubs on the action ladder, played by scripted games.
struct ActionLadder : WithRivals {
    static constexpr uint8_t ladder = 3, tieBreak = 2, nineInnings = 4;
    Rival kim = Enter("kim"), lee = Enter("lee");

    void SetUp() override {
        for (Rival* rival : {&kim, &lee}) {
            ASSERT_EQ(Ask<Net::A_MYCLUB_CREATE>(rival->game, Net::R_MYCLUB_CREATE{1}), S_SUCCESS);
            for (int match = 1; match <= 5; ++match) {
                Ask<Net::A_VERSUS_PLACEMENT_MATCH_START>(rival->game, Net::R_VERSUS_PLACEMENT_MATCH_START{{ladder}});
                server.playedAhead += 600;
                const int team = MyClubPlacementMatchTeamTBL::GetDatas(match)[0].teamTID;
                ASSERT_EQ(Ask<Net::A_VERSUS_PLACEMENT_MATCH_END>(
                              rival->game, Net::R_VERSUS_PLACEMENT_MATCH_END{ladder, 1, team, 1, 4}),
                          S_SUCCESS);
            }
        }
    }
    Net::ReturnCode Search(Rival& rival, std::vector<uint8_t> kinds) {
        return Ask<Net::A_VERSUS_ACTION_Q_JOIN>(rival.game, Net::R_VERSUS_ACTION_Q_JOIN{std::move(kinds), 0});
    }
    Net::ReturnCode Cancel(Rival& rival) {
        return Ask<Net::A_VERSUS_Q_CANCEL>(rival.game, Net::R_VERSUS_Q_CANCEL{{ladder}});
    }
    void Meet() {
        ASSERT_EQ(Search(kim, {tieBreak, nineInnings}), S_SUCCESS);
        ASSERT_EQ(Search(lee, {tieBreak}), S_SUCCESS);
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        for (Rival* rival : {&kim, &lee}) ASSERT_EQ(TakeSeat(*rival), S_SUCCESS);
        for (Rival* rival : {&kim, &lee}) {
            auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB>(*rival->seat);
            ASSERT_TRUE(told);
            EXPECT_EQ(told->innings, 0) << "the tie-break, which both wanted";
            EXPECT_EQ(told->players[home].size(), 25u);
            const Side side = told->teams[home].userID == rival->account ? home : away;
            games[side].emplace(*rival->seat, side, unsigned(side) + 3);
            lines[side] = rival;
        }
        for (auto& game : games) game->Load();
    }
    // Until nothing more happens. Lee leaves once he has heard so many packets.
    void Play(int packetsUntilLeeLeaves = INT32_MAX) {
        for (int quiet = 0; quiet < 400; ++quiet) {
            server.Serve(0);
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            for (Side side : {away, home})
                if (auto packet = games[side] ? lines[side]->seat->Take() : std::nullopt) {
                    games[side]->Hear(*packet);
                    if (games[side]->lastHeard != Net::E_MATCH_LATENCY::id) quiet = 0;
                    if (lines[side] == &lee && --packetsUntilLeeLeaves == 0) games[side].reset(), lee.seat.reset();
                }
        }
    }
    Net::VERSUS_INFO InfoOf(Rival& rival) {
        rival.game.Send(Net::R_VERSUS_ACTION_INFO());
        while (auto packet = rival.game.Next(&server)) {
            if (packet->id != Net::A_VERSUS_ACTION_INFO::id) continue;
            PacketRead reader(packet->body);
            EXPECT_EQ(reader.ReadUInt16(), 0);
            return ReadFields<Net::A_VERSUS_ACTION_INFO>(reader);
        }
        return {};
    }

    int64_t GoldOf(const Rival& rival) {
        return store.Value<int64_t>("SELECT amount FROM wallet WHERE account = ? AND type = 0", rival.account)
            .value_or(0);
    }

    BothSides<std::optional<ScriptedGame>> games;
    BothSides<Rival*> lines{};
};
}  // namespace

TEST_F(ActionLadder, TwoWhoWantTheSameMatchPlayIt) {
    EXPECT_EQ(Search(kim, {5}), E_PLAYTYPE_IS_INVALID) << "that is of the other ladder";
    ASSERT_EQ(Search(kim, {nineInnings}), S_SUCCESS);
    ASSERT_EQ(Search(lee, {tieBreak}), S_SUCCESS);
    EXPECT_EQ(Cancel(kim), S_SUCCESS) << "nobody wanted the same";
    EXPECT_EQ(Cancel(lee), S_SUCCESS);

    Meet();
    EXPECT_EQ(Cancel(kim), E_VERSUS_EXISTS_MATCH);
    EXPECT_EQ(InfoOf(kim).isContinue, 1);
    Play();
    ASSERT_TRUE(games[home]->result && games[away]->result);
    const auto kims = InfoOf(kim), lees = InfoOf(lee);
    EXPECT_EQ(kims.winCount + kims.drawCount + kims.loseCount, 1);
    EXPECT_EQ(kims.winCount, lees.loseCount);
    EXPECT_EQ(kims.winPoint + lees.winPoint, 2700) << "what one wins the other loses";
    EXPECT_FALSE(kims.batters.empty());
    EXPECT_EQ(kims.isContinue, 0);
    kim.seat.reset();
    auto paid = Hears<Net::E_NETWORKMATCH_MATCH_END_MYCLUB>(kim.game);
    ASSERT_TRUE(paid);
    EXPECT_EQ(paid->winPoint, kims.winPoint);
}

TEST_F(ActionLadder, WhoLeavesHasLost) {
    constexpr int goldForWin = 800;
    Meet();
    const int64_t kimHad = GoldOf(kim), leeHad = GoldOf(lee);
    Play(40);
    const auto kims = InfoOf(kim), lees = InfoOf(lee);
    EXPECT_EQ(kims.winCount, 1);
    EXPECT_EQ(lees.loseCount, 1);
    EXPECT_EQ(lees.forfeit, 1);
    EXPECT_EQ(lees.winPoint, 1350 - 35);
    EXPECT_EQ(GoldOf(lee), leeHad);
    EXPECT_GE(GoldOf(kim), kimHad + goldForWin) << "he has played it to its end";
}

// Whoever is alone plays a neighbour, and all of it counts as between two people.
struct AloneOnTheLadder : ActionLadder {
    void MeetNeighbour() {
        ASSERT_EQ(Search(kim, {tieBreak}), S_SUCCESS);
        Pass(5);
        EXPECT_FALSE(server.The<Rooms>().With(kim.account)) << "somebody else may come";
        Pass(8);
        ASSERT_TRUE(HearsOfMatch(kim));
        ASSERT_EQ(TakeSeat(kim), S_SUCCESS);
        const auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB>(*kim.seat);
        ASSERT_TRUE(told);
        const Side side = told->teams[home].userID == kim.account ? home : away;
        neighbour = told->teams[Other(side)].userID;
        EXPECT_TRUE(Service::Neighbours::isOne(neighbour));
        EXPECT_FALSE(told->teams[Other(side)].teamName.empty());
        EXPECT_EQ(told->players[Other(side)].size(), 25u);
        games[side].emplace(*kim.seat, side, 5);
        lines[side] = &kim;
        games[side]->Load();
    }
    // Of the neighbour whom he has met last.
    Service::Ladder::Standing StandingOfHim() {
        using namespace Service::Ladder;
        Standing standing;
        server.As(kim.account, [&](Service::Session& player) {
            standing = StandingOf(player, neighbour, LadderType::Action, Now(player));
        });
        return standing;
    }
    void PlayToTheEnd() {
        MeetNeighbour();
        Play();
        for (auto& game : games) game.reset();
        kim.seat.reset();
        Pass(2);
    }
    int neighbour = 0;
};

TEST_F(AloneOnTheLadder, MeetsANeighbour) {
    MeetNeighbour();
    const auto before = StandingOfHim();
    const int points = InfoOf(kim).winPoint;
    Play();
    for (auto& game : games) game.reset();
    const auto played = InfoOf(kim);
    EXPECT_EQ(played.winCount + played.drawCount + played.loseCount, 1);
    const auto after = StandingOfHim();
    EXPECT_EQ(after.points - before.points, points - played.winPoint) << "what one wins the other loses";
    EXPECT_EQ((std::tuple(after.win - before.win, after.lose - before.lose)),
              (std::tuple(played.loseCount, played.winCount)));
    EXPECT_EQ(played.forfeit, 0);
    EXPECT_FALSE(played.batters.empty());
    kim.seat.reset();
    const auto paid = Hears<Net::E_NETWORKMATCH_MATCH_END_MYCLUB>(kim.game);
    ASSERT_TRUE(paid);
    EXPECT_EQ(paid->winPoint, played.winPoint);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM ladderSeason WHERE account > 1000000"), 0);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM ladderMatch"), 0);

    MeetNeighbour();
    kim.seat.reset();
    Pass(2);
    const auto left = InfoOf(kim);
    EXPECT_EQ(left.forfeit, 1);
    EXPECT_EQ(left.winPoint, played.winPoint - 35);
    EXPECT_EQ(left.isContinue, 0) << "he can't go back to it";
    EXPECT_EQ(Search(kim, {tieBreak}), S_SUCCESS);
}

TEST_F(AloneOnTheLadder, WinsAtOnceWhatHisOpponentGivesUp) {
    MeetNeighbour();
    ScriptedGame& game = *games[lines[home] ? home : away];
    game.winsHigh = true;
    for (int quiet = 0; quiet < 400 && !server.The<Rooms>().With(kim.account)->isDecided; ++quiet) {
        server.Serve(0);
        if (auto packet = kim.seat->Take()) {
            game.Hear(*packet);
            quiet = 0;
        }
    }
    kim.seat.reset();  // his game ends before it has heard of it
    Pass(2);
    const auto played = InfoOf(kim);
    EXPECT_EQ(played.winCount, 1);
    EXPECT_EQ(played.loseCount + played.forfeit + played.isContinue, 0);
}

TEST_F(AloneOnTheLadder, IsPaidForTenMatchesADay) {
    constexpr int paidADay = 10;
    const int64_t before = GoldOf(kim);
    PlayToTheEnd();
    EXPECT_GT(GoldOf(kim), before);
    for (int match = 2; match < paidADay; ++match)
        store.Run(
            "INSERT INTO ladderGame SELECT NULL, account, ladder, season, isHome, opponent, opponentTeam, opponentName,"
            " awayScore, homeScore, result, points, played FROM ladderGame WHERE id = 1");
    for (bool isPaid : {true, false}) {
        const int64_t had = GoldOf(kim);
        PlayToTheEnd();
        EXPECT_EQ(GoldOf(kim) > had, isPaid);
    }
}

// The service ends with the game of the player who has it on his machine, as both have here.
TEST_F(ActionLadder, EndingTheServiceIsLeavingToo) {
    Meet();
    auto& rooms = server.The<Rooms>();
    rooms.Close(*rooms.With(kim.account));
    const auto kims = InfoOf(kim);
    EXPECT_EQ(kims.forfeit, 1);
    EXPECT_EQ(kims.isContinue, 0);
    EXPECT_EQ(InfoOf(kim).forfeit, 1);
}

// His old connection may not be known to be dead yet.
TEST_F(ActionLadder, WhoLostHisConnectionDoesNotMeetHimself) {
    ASSERT_EQ(Search(kim, {tieBreak}), S_SUCCESS);
    Client lost = std::exchange(kim.game, Client(WithRivals::games, server.client));
    kim.game.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = "kim"}, "a long secret of kim"});
    ASSERT_EQ(Search(kim, {tieBreak}), S_SUCCESS);
    EXPECT_FALSE(server.The<Rooms>().With(kim.account));
    ASSERT_EQ(Search(lee, {tieBreak}), S_SUCCESS);
    EXPECT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
}

TEST_F(ActionLadder, AMatchThatCannotBeBookedEndsAlone) {
    Meet();
    store.Run("DELETE FROM ladderSeason WHERE account = ?", kim.account);
    Play();
    EXPECT_TRUE(games[home]->result && games[away]->result) << "both may leave";
    EXPECT_EQ(InfoOf(lee).winCount, 0) << "for neither";
    EXPECT_EQ(Search(lee, {5}), E_PLAYTYPE_IS_INVALID) << "the service goes on";
}
