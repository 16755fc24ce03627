#include "runtime/base/Clock.h"
#include "tests/Walk.h"

// A new club in the rank challenge.
struct RankersWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(Play("season/new-club"));
        Store().Run("INSERT INTO openedContents (contents) VALUES (40000000)");
        GrowTo(4200);
    }
};

TEST_F(RankersWalk, AWeekCanBeLookedAt) { EXPECT_TRUE(Play("challenge/week")); }

TEST_F(RankersWalk, WeeksPassWhetherSomebodyLooksOrNot) {
    ASSERT_TRUE(Play("challenge/days"));
    Store().Run("UPDATE clubStanding SET overall = 99 WHERE account = 1");  // so he is invited
    Clock::MoveDate(TimeSpan::FromDays(91));
    const int today = int(Clock::Now().date().ticks / TimeSpan::perDay);
    Store().Run("INSERT INTO daily (account, thing, which, day, times) VALUES (1, 'Challenge', 0, ?, 3)", today);
    ASSERT_TRUE(Play("challenge/months-later"));
}
