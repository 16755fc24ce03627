#include <gtest/gtest.h>

#include <limits>

#include "foundation/timers/DateUtility.h"
#include "foundation/timers/EventTimer.h"
#include "runtime/base/Clock.h"

namespace {
struct WallTimers : testing::Test {
    WallTimers() { Clock::DriveByFrames(DateTime::Of(2026, 4, 1, 18)); }

    static void Pass(
        int seconds, std::function<void()> eachFrame = [] {}) {
        for (int i = 0; i < seconds * 60; ++i) Clock::BeginFrame(0), eachFrame();
    }
    static void PassEvents(int seconds) {
        Pass(seconds, [] { EventTimer::Inst().OnUpdate(); });
    }
};
}  // namespace

TEST_F(WallTimers, ExpireTimerTellsWhatIsLeft) {
    ExpireTimer timer;
    EXPECT_TRUE(timer.isExpire());
    timer.Active(50, 3, 2);
    EXPECT_EQ(std::tuple(timer.days(), timer.hours(), timer.minutes(), timer.seconds()), std::tuple(2, 2, 3, 2));
    timer.Active(5);
    Pass(4);
    EXPECT_FALSE(timer.isExpire());
    Pass(2);
    EXPECT_TRUE(timer.isExpire());
    EXPECT_EQ(timer.seconds(), 0);
    EXPECT_NEAR(timer.totalSeconds(), -1, 1e-3);
}

TEST_F(WallTimers, ExpireTimerKnowsTheEndsOfTime) {
    constexpr float longest = std::numeric_limits<float>::max();
    ExpireTimer timer;
    timer.ActiveRealSeconds(longest);
    EXPECT_EQ(timer.expireTime(), DateTime::Latest());
    timer.ActiveRealSeconds(-longest);
    EXPECT_EQ(timer.expireTime(), DateTime::Earliest());
    timer.ActiveRealSeconds(3600.5f);
    EXPECT_EQ(timer.remainTime().ticks, 36'004'999'168);
    timer.ActiveOleDate(46113.5);
    EXPECT_EQ(timer.expireTime(), DateTime::Of(2026, 4, 1, 12));
}

TEST_F(WallTimers, ActionTimerFiresOnceOrAgainAndAgain) {
    int once = 0, again = 0;
    ActionTimer first(
        2, [&] { ++once; }, false),
        second(
            2, 7, [&](int value) { again += value; }, true);
    ActionTimer never(
        0, [&] { once += 100; }, true);
    Pass(7, [&] { first.Action(), second.Action(), never.Action(); });
    EXPECT_EQ(once, 1);
    EXPECT_EQ(again, 21);
    EXPECT_FALSE(never.isExpire());
    first.Refresh(1, [&] { ++once; });
    Pass(2, [&] { first.Action(); });
    EXPECT_EQ(once, 2);
}

TEST_F(WallTimers, AFailingActionComesOnlyOnce) {
    int calls = 0;
    ActionTimer timer(
        1, [&] { ++calls, throw std::runtime_error("broken"); }, false);
    Pass(3, [&] { timer.Action(); });
    EXPECT_EQ(calls, 1);
}

TEST_F(WallTimers, EventsAreKnownByTheirId) {
    auto& events = EventTimer::Inst();
    events.Initialize();
    int skins = 0;
    std::string products;
    events.AddAction(
        EventTimer::EVENTID_SKIN, 1, [&] { ++skins; }, true);
    events.AddAction(
        EventTimer::EVENTID_SKIN, 2, [&] { skins = -100; }, true);
    for (int product : {1, 2, 3})
        events.AddAction(
            EventTimer::EVENTID_SHOP_CONDITION, product, product, [&](int id) { products += char('0' + id); }, false);
    PassEvents(4);
    EXPECT_NEAR(skins, 3.5, 0.5);  // each time it starts from the frame that noticed
    EXPECT_EQ(products, "123");
    EXPECT_EQ(events.actions().size(), 1u);
    for (int product : {1, 2, 3})
        events.AddAction(
            EventTimer::EVENTID_SHOP_CONDITION, 60, product, [](int) {}, false);
    events.RemoveAction(EventTimer::EVENTID_SHOP_CONDITION, 2);
    EXPECT_EQ(events.actions().size(), 3u);
    events.RemoveAction(EventTimer::EVENTID_SHOP_CONDITION);
    EXPECT_FALSE(events.IsSame(EventTimer::EVENTID_SHOP_CONDITION));
}

TEST_F(WallTimers, EventsMayChangeTheListWhileItRuns) {
    auto& events = EventTimer::Inst();
    std::string told;
    events.AddAction(
        10, 1, [&] { told += 'a'; }, false);
    events.AddAction(
        11, 1, [&] { told += 'b', events.RemoveAction(10), events.RemoveAction(12); }, true);
    events.AddAction(
        12, 1, [&] { told += 'c'; }, false);
    events.AddAction(
        13, 1,
        [&] {
            told += 'd', events.AddAction(
                             14, 1, [&] { told += 'e'; }, false);
        },
        false);
    events.AddAction(
        15, 1, [&] { told += 'f'; }, false);
    Pass(2);
    events.OnUpdate();
    EXPECT_EQ(told, "abdf");
    EXPECT_TRUE(events.IsSame(14));
}

TEST(DateUtility, ReadsTableDates) {
    EXPECT_EQ(DateUtility::GetDateFromEightDightNumber(20230105), (Date{2023, 1, 5}));
    EXPECT_EQ(DateUtility::GetDateFromEightDightNumber(202301059), (Date{2023, 1, 5}));
    for (int wrong : {2023010, 0, -20230105}) EXPECT_EQ(DateUtility::GetDateFromEightDightNumber(wrong), Date());
}
