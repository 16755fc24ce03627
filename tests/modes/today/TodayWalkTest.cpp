#include "tests/Walk.h"

// Somebody who comes back each day for the games of the league.
struct TodayWalk : Walk {
    void OpenToday() {  // a level opens them too
        Store().Run("INSERT INTO openedContents (contents) VALUES (50000000)");
        GrowTo(9000);
    }
};

TEST_F(TodayWalk, RareResultsCanBeSeen) { EXPECT_TRUE(Play("today/gallery", "--scene ClubGalleryScene")); }

TEST_F(TodayWalk, GamesAreCalledAndSettledAtMidnight) {
    ASSERT_TRUE(Play("steps/new-player"));
    OpenToday();
    ASSERT_TRUE(Play("today/call"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM prediction WHERE club"), 1);
    EXPECT_TRUE(Play("today/next-day"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM prediction WHERE NOT isSettled OR NOT isTold"), 0);
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM letter WHERE count = 300"), 1);
}

TEST_F(TodayWalk, AGameIsSimulatedOnceADayAndPlayedOnEitherSide) {
    ASSERT_TRUE(Play("steps/new-player"));
    OpenToday();
    ASSERT_TRUE(Play("today/play"));
    EXPECT_TRUE(Play("today/play-again"));
}
