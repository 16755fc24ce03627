#include "runtime/base/Clock.h"
#include "tests/Walk.h"

// Somebody who believes in a player each day.
struct OnePickWalk : Walk {
    static void Go(int month, int day, int hour) { Clock::SetUtcNow(DateTime::Of(2026, month, day, hour, 0).toUtc()); }
    int PaidWeeks() {
        return *Store().Value<int>(
            "SELECT count(*) FROM letter JOIN onePickWeek USING (account, item) WHERE count = itemCount AND isTold");
    }
};

TEST_F(OnePickWalk, APickEarnsPointsOvernightAndItsWeekPaysOnce) {
    ASSERT_TRUE(Play("steps/new-player"));
    GrowTo(9000);
    ASSERT_TRUE(Play("today/pick"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM onePick"), 1);
    Go(5, 12, 22);
    ASSERT_TRUE(Play("today/pick-next-day"));
    EXPECT_EQ(PaidWeeks(), 0);
    Go(6, 10, 12);
    ASSERT_TRUE(Play("today/pick-next-week"));
    EXPECT_EQ(PaidWeeks(), 1);
}

TEST_F(OnePickWalk, EachStateOfADayCanBeSeen) { EXPECT_TRUE(Play("today/pick-gallery", "--scene ClubGalleryScene")); }
