#include <optional>

#include "service/neighbours/Neighbours.h"
#include "tests/Walk.h"

// Two friends, each with a game of his own.
struct DuelWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(PlayTogether("steps/new-player", "steps/new-player"));
        Store().Run("INSERT INTO friendship (account, friend) VALUES (1, 2), (2, 1)");
    }
    // Either may have signed in first.
    void ExpectAWinAndADefeat() {
        EXPECT_EQ((Store().Rows<int, int>("SELECT win, lose FROM quickMatchTally ORDER BY win DESC")),
                  (std::vector{std::tuple(1, 0), std::tuple(0, 1)}));
    }
};

TEST_F(DuelWalk, StrangersMeetInASearch) { EXPECT_TRUE(PlayTogether("duels/search", "duels/found")); }
TEST_F(DuelWalk, AFriendIsInvited) { EXPECT_TRUE(PlayTogether("duels/invite", "duels/invited")); }
TEST_F(DuelWalk, WhoIsReadyAtOnceStaysInTheRoomOfARematch) {
    Store().Run("UPDATE account SET exp = 105");  // the match brings a level, whose gift lies below the question
    EXPECT_TRUE(PlayTogether("duels/rematch", "duels/rematched"));
}
TEST_F(DuelWalk, AFriendDeclinesAndAnInvitationIsWithdrawn) {
    EXPECT_TRUE(PlayTogether("duels/decline", "duels/declined"));
}
TEST_F(DuelWalk, AHostChangesSidesAndSendsHisFriendAway) {
    EXPECT_TRUE(PlayTogether("duels/send-away", "duels/sent-away"));
}
TEST_F(DuelWalk, WhoLosesHisGameComesBackAndPlaysOn) {
    EXPECT_TRUE(PlayTogether("duels/stays", "duels/drops duels/returns"));
}
TEST_F(DuelWalk, WhoStaysHasWonWhenHisFriendGivesUp) {
    EXPECT_TRUE(PlayTogether("duels/outlasts", "duels/gives-up"));
    ExpectAWinAndADefeat();
}

TEST_F(DuelWalk, WhoComesBackAfterHisFriendGaveUpHasWon) {
    EXPECT_TRUE(PlayTogether("duels/gives-up-alone", "duels/will-be-back duels/returns-to-win"));
    ExpectAWinAndADefeat();
}

TEST_F(DuelWalk, WhoseFriendGivesUpWhileHeIsAskedBackHasWon) {
    EXPECT_TRUE(PlayTogether("duels/gives-up-later", "duels/will-be-back duels/asked-and-wins"));
    ExpectAWinAndADefeat();
}

// The host closes his game in the middle of their match, and opens it again.
struct ClosedHostWalk : DuelWalk {
    std::optional<LocalService> next;
    const Cues closing{
        {"they play", [this] { KillService(), next.emplace(data.path, Build() / "rexball-service", "127.0.0.1"); }}};
};
TEST_F(ClosedHostWalk, WhoIsBackFirstWaitsForHisFriend) {
    EXPECT_TRUE(PlayTogether("duels/first-back", "duels/second-back", closing));
}
TEST_F(ClosedHostWalk, WhoIsBackHasWonWhenHisFriendGivesUp) {
    EXPECT_TRUE(PlayTogether("duels/waits-to-win", "duels/gives-up-in-lobby", closing));
    ExpectAWinAndADefeat();
}

// One player, and the neighbours.
struct LonelyWalk : Walk {
    void SetUp() override { ASSERT_TRUE(Play("steps/new-player")); }
    void MakeFriends() {
        for (int friendID = Service::Neighbours::firstAccount + 1, last = friendID + 30; friendID < last; ++friendID)
            Store().Run("INSERT INTO friendship (account, friend) VALUES (1, ?1), (?1, 1)", friendID);
    }
    int MatchesAgainst(int opponent) {
        return Store()
            .Value<int>("SELECT win + draw + lose FROM quickMatchTally WHERE account = 1 AND opponent = ?", opponent)
            .value_or(0);
    }
};
TEST_F(LonelyWalk, ASearchEndsWithAMatch) {
    EXPECT_TRUE(Play("duels/alone"));
    EXPECT_EQ(MatchesAgainst(1), 1);
}
TEST_F(LonelyWalk, AFriendPlaysHim) {
    MakeFriends();
    EXPECT_TRUE(Play("duels/friend-alone"));
    EXPECT_EQ(MatchesAgainst(2), 1);
}
TEST_F(LonelyWalk, AWindowThatClosesAfterTheWinningHomeRunTakesNothingAway) {
    MakeFriends();
    EXPECT_TRUE(Play("duels/walk-off"));
    EXPECT_EQ(Store().Value<int>("SELECT win FROM quickMatchTally WHERE account = 1"), 1);
    EXPECT_EQ(MatchesAgainst(2), 1);
}
