#include "service/server/Daily.h"

#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "service/server/PassedTime.h"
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

TEST(PassedTime, GoesByTheClockOnlyWhileTheMachineIsOff) {
    constexpr int64_t hour = 3600, day = 24 * hour;
    Service::PassedTime time{{"first run", 0, 100 * day}, 100 * day};
    auto dayAt = [&](const std::string& run, int64_t runFor, int64_t clock) {
        time = time.At({run, runFor, clock});
        return clock / day - time.DaysAhead();
    };
    EXPECT_EQ(dayAt("first run", hour, 100 * day + hour), 100);
    EXPECT_EQ(dayAt("first run", 2 * hour, 140 * day), 100) << "moved ahead";
    EXPECT_EQ(dayAt("first run", 3 * hour, 50 * day), 100) << "and back";
    EXPECT_EQ(dayAt("first run", 30 * hour, 101 * day + 6 * hour), 101) << "put right, on the next day";
    EXPECT_EQ(dayAt("second run", 0, 110 * day + 6 * hour), 110) << "nobody played for nine days";
    EXPECT_EQ(dayAt("third run", 0, 475 * day), 475) << "its battery is empty";
    EXPECT_EQ(dayAt("third run", hour, 111 * day + hour), 475) << "put right: the same day";
    EXPECT_EQ(dayAt("fourth run", 0, 112 * day + hour), 476) << "and the next one is new";
    time = {{"fifth run", 0, 200 * day}, 200 * day};
    EXPECT_EQ(dayAt("sixth run", 0, 0), 200) << "its clock begins anew";
    EXPECT_EQ(dayAt("seventh run", 0, 202 * day), 202) << "put right before the next start";
}
