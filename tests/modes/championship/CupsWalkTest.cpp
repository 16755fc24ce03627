/*
 * Plays written walks through the game, for one player or two together, and then asks the
 * service's store what came of them. Cups would take too long to wait for, so the tests move the
 * clock or write a cup's deadline, some of it in steps that a walk calls by name. Cups are opened
 * in the store after the first walk and before the walk that needs them.
 */
#include "runtime/base/Clock.h"
#include "tests/Soon.h"
#include "tests/Walk.h"

// Players who open cups and play them to the end.
struct CupsWalk : Walk {
    // Their levels open them too.
    static void OpenCups(Service::Store store) {
        store.Run("INSERT INTO openedContents (contents) VALUES (30000000)");
        // Covers accounts 1 and 2, the two players of a walk together.
        store.Run("UPDATE account SET exp = 9000, giftedLevel = 50 WHERE id < 3");
    }
};

TEST_F(CupsWalk, EveryScreenCanBeSeen) { EXPECT_TRUE(Play("cups/gallery", "--scene ClubGalleryScene")); }

TEST_F(CupsWalk, ALonelyPlayerPlaysACupInOneEvening) {
    ASSERT_TRUE(Play("steps/new-player"));
    OpenCups(Store());
    ASSERT_TRUE(Play("cups/alone"));
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_TRUE(Play("cups/next-day"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM cupMember WHERE account = 1 AND NOT isGone"), 0)
        << "he can join the next one";
}

TEST_F(CupsWalk, WhoLeavesHisMatchCanGoBackIntoItOrLoseIt) {
    ASSERT_TRUE(Play("steps/new-player"));
    OpenCups(Store());
    auto endRound = [this] {
        constexpr int movedByTheWalk = 145;  // seconds; the next round is a short one
        // Runs when the walk gets to that step, so the 145 seconds count from then and not from
        // the start of the test.
        Store().Run("UPDATE cup SET deadline = ? WHERE id = (SELECT cup FROM cupMember WHERE account = 1)",
                    int64_t(Clock::UtcNow().toUnix()) + movedByTheWalk);
    };
    EXPECT_TRUE(Play("cups/beaten", {}, {{"his round ends", endRound}}));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM cupMember WHERE account = 1 AND NOT isGone"), 0)
        << "he can join the next one";
}

TEST_F(CupsWalk, AnInvitedFriendPaysAndGetsHisFeeBack) {
    ASSERT_TRUE(PlayTogether("steps/new-player", "steps/new-player"));
    OpenCups(Store());
    Store().Run("INSERT INTO friendship (account, friend) VALUES (1, 2), (2, 1)");
    // The condition on the pin picks the friends' own cup and leaves those without one as they
    // are.
    auto later = [this] { Store().Run("UPDATE cup SET deadline = deadline + 600 WHERE pin > 0"); };
    EXPECT_TRUE(PlayTogether("cups/invite", "cups/invited", {{"there is time", later}}));
}

TEST_F(CupsWalk, HeLooksForACup) {
    ASSERT_TRUE(Play("club/lineup-found"));  // some neighbours' cups are for clubs
    OpenCups(Store());
    EXPECT_TRUE(Play("cups/finding"));
}

TEST_F(CupsWalk, HisClubIsChangedForTheCupOnly) {
    ASSERT_TRUE(Play("club/lineup-found"));
    OpenCups(Store());
    // Puts the card and its slot into one text, so a card that is swapped or moved shows as a
    // difference afterwards.
    const std::string order = "SELECT group_concat(uid || ' ' || slot) FROM card WHERE account = 1 AND list = 1";
    const auto before = Store().Value<std::string>(order);
    EXPECT_TRUE(Play("cups/own-team"));
    EXPECT_EQ(Store().Value<std::string>(order), before);
}

TEST_F(CupsWalk, TwoFriendsMeetBehindAPin) {
    ASSERT_TRUE(PlayTogether("steps/new-player", "steps/new-player"));
    OpenCups(Store());
    for (int neighbour = 1; neighbour <= 60; ++neighbour)  // they play elsewhere, so his room is the first
        Store().Run("INSERT INTO cupMember (cup, account, joined, team) VALUES (999, ?, 0, x'')",
                    1'000'000 + neighbour);
    auto deadline = [this] { return Store().Value<int64_t>("SELECT deadline FROM cup WHERE pin > 0"); };
    auto sooner = [&](int seconds) {
        // Copies the seconds, as the step runs after sooner has returned. The deadline is read
        // when the step runs, since the final has another one than the start.
        return [=, this] {
            const auto moved = *deadline() - seconds;
            Store().Run("UPDATE cup SET deadline = ? WHERE pin > 0", moved);
            // Waits until the deadline is no longer the one just written, so the walk goes on
            // after the service has acted on it.
            EXPECT_TRUE(Soon([&] { return deadline() != moved; })) << "the service sets the next one";
        };
    };
    EXPECT_TRUE(PlayTogether("cups/host", "cups/guest", {{"it starts", sooner(60)}, {"the final begins", sooner(20)}}));
}
