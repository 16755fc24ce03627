#include <gtest/gtest.h>

#include "foundation/timers/CustomTimerEx.h"
#include "foundation/timers/EventCache.h"
#include "foundation/timers/InactiveTimer.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"

namespace {
struct ObjectTimers : testing::Test {
    Ref<SceneObject> object = &Stage::Create("box");
    int over = 0;

    ObjectTimers() { Clock::DriveByFrames(DateTime::Of(2026, 4, 1)); }
    void Pass(double seconds) {
        for (int i = 0; i < int(seconds * 60 + 0.5); ++i) Stage::Frame(0);
    }
};
}  // namespace

TEST_F(ObjectTimers, ACountTicksDownToZero) {
    auto timer = object->Add<CustomTimerEx>();
    std::string ticks;
    timer->StartTimer(
        3, [&] { ++over; }, [&] { ticks += std::to_string(timer->time.seconds()); });
    EXPECT_EQ(ticks, "3");
    Pass(2.9);
    EXPECT_EQ(over, 0);
    Clock::SetTimeScale(0);
    Pass(5);
    EXPECT_EQ(ticks, "321");
    Clock::SetTimeScale(1);
    Pass(0.3);
    EXPECT_EQ(ticks, "3210");
    EXPECT_EQ(over, 1);
    Pass(3);
    EXPECT_EQ(over, 1);
}

TEST_F(ObjectTimers, ACountCanBeStoppedAndStartedFromItsOwnCallbacks) {
    auto timer = object->Add<CustomTimerEx>();
    timer->StartTimer(1, [&] {
        if (++over < 3) timer->StartTimer(1, [&] { over += 10; });
    });
    Pass(2.2);
    EXPECT_EQ(over, 11);
    timer->StartTimer(
        2, [&] { over = -1; }, [&] { timer->Stop(); });
    timer->StartTimer(2, [&] { over = -2; });
    object->SetActive(false);
    Pass(4);
    EXPECT_EQ(over, 11);
    object->SetActive(true);
    timer->StartTimer(0, [&] { over = 5; });
    EXPECT_EQ(over, 5);
}

TEST_F(ObjectTimers, InactiveTimerHidesItsObject) {
    EXPECT_FALSE(InactiveTimer::Break(object));
    InactiveTimer::Active(object, 1, [&] { ++over; });
    Pass(0.9);
    EXPECT_TRUE(object->Active());
    Pass(0.2);
    EXPECT_FALSE(object->Active());
    EXPECT_EQ(over, 1);
    object->SetActive(true);  // starts the count anew, but the callback was for once
    Pass(0.5);
    object->SetActive(false);
    object->SetActive(true);
    Pass(0.9);
    EXPECT_TRUE(object->Active());
    Pass(0.2);
    EXPECT_FALSE(object->Active());
    EXPECT_EQ(over, 1);
}

TEST_F(ObjectTimers, InactiveTimerMayFollowRealTime) {
    object->Add<InactiveTimer>()->realTime = true;
    Clock::SetTimeScale(0);
    InactiveTimer::Active(object, 1);
    Pass(1.1);
    EXPECT_FALSE(object->Active());
    object->SetActive(true);
    EXPECT_TRUE(InactiveTimer::Break(object));
    EXPECT_FALSE(object->Active());
    EXPECT_FALSE(InactiveTimer::Active({}, 1));
}

TEST(EventCache, RunsOneEventAtATime) {
    struct Effect : IEvent {
        bool starts = true;
        int started = 0, broken = 0;
        dgEventFinish finish;
        bool Active(dgEventFinish onFinish) override {
            ++started;
            finish = onFinish;
            return starts;
        }
        void Break() override { ++broken; }
    };
    auto a = std::make_shared<Effect>(), b = std::make_shared<Effect>(), c = std::make_shared<Effect>();
    b->starts = false;
    {
        EventCache cache(3);
        for (auto& event : {a, b, c}) cache.Add(event);
        cache.Add(nullptr);
        cache.Update(), cache.Update();
        EXPECT_EQ(cache.count(), 2);
        a->finish(a.get());
        cache.Update();  // b can't start and doesn't block the others
        cache.Update();
        EXPECT_EQ(c->started, 1);
        a->finish(a.get());  // too late to matter
        cache.Add(a);
        cache.Update();
        EXPECT_EQ(a->started, 1);
        cache.Break(true);
        cache.Update();
        EXPECT_EQ(c->broken, 1);
        EXPECT_EQ(a->started, 1);
    }
    c->finish(c.get());
}
