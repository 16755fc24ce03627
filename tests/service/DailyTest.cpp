#include "service/server/Daily.h"

#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "tests/runtime/TemporaryFolder.h"

TEST(Daily, IsNotRenewedByAClockThatIsSetBack) {
    using namespace Service::Daily;
    constexpr int player = 1, goods = 7;
    const TemporaryFolder folder;
    Service::Store store(folder / "store.db");
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    auto moved = [&](int days) {
        Clock::MoveDate(TimeSpan::FromDays(days));
        return Count(store, player, Thing::Purchase, goods);
    };
    Add(store, player, Thing::Purchase, goods, 2);
    EXPECT_EQ(moved(0), 2);
    EXPECT_EQ(moved(-1), 2);
    Add(store, player, Thing::Purchase, goods);
    EXPECT_EQ(moved(1), 2) << "the day before is over";
    EXPECT_EQ(moved(1), 0);
    EXPECT_EQ(moved(-1), 2);
    EXPECT_EQ(moved(-30), 0) << "nobody waits for the days of a clock that was wrong";
    EXPECT_EQ(Count(store, player, Thing::Video, goods), 0);
}
