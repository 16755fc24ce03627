#include "runtime/base/Clock.h"

#include <gtest/gtest.h>

namespace {
const DateTime start = DateTime::Of(2026, 4, 1, 18);

int Frames(int count) {
    int steps = 0;
    while (count--) {
        Clock::BeginFrame(0.5);  // without a window, how long a frame really took doesn't matter
        while (Clock::BeginStep()) ++steps;
    }
    return steps;
}
}  // namespace

TEST(Clock, FramesMoveEveryClockAlike) {
    Clock::DriveByFrames(start);
    EXPECT_EQ(Frames(600), 500);
    EXPECT_EQ(Clock::FrameCount(), 600);
    EXPECT_NEAR(Clock::GameTime(), 10, 1e-6);
    EXPECT_NEAR(Clock::UnscaledTime(), 10, 1e-9);
    EXPECT_NEAR(Clock::RealTime(), 10, 1e-9);
    EXPECT_NEAR((Clock::UtcNow() - start).totalSeconds(), 10, 1e-6);
}

TEST(Clock, TheTimeScaleMovesOnlyTheGame) {
    Clock::DriveByFrames(start);
    Clock::SetTimeScale(0);
    EXPECT_EQ(Frames(60), 0);
    EXPECT_EQ(Clock::GameTime(), 0);
    EXPECT_NEAR(Clock::UnscaledTime(), 1, 1e-9);
    Clock::SceneChanged();
    Clock::SetTimeScale(3);
    EXPECT_EQ(Frames(60), 150);
    EXPECT_NEAR(Clock::SinceScene(), 3, 1e-6);
}

TEST(Clock, AStepSeesItsOwnTime) {
    Clock::BeginFrame(0.05);
    ASSERT_TRUE(Clock::BeginStep());
    EXPECT_EQ(Clock::Delta(), Clock::step);
    EXPECT_NEAR(Clock::GameTime(), 0.02, 1e-6);
    ASSERT_TRUE(Clock::BeginStep());
    ASSERT_FALSE(Clock::BeginStep());
    EXPECT_NEAR(Clock::GameTime(), 0.05, 1e-6);
    EXPECT_FLOAT_EQ(Clock::Delta(), 0.05f);
}

TEST(Clock, ALongHaltIsNotCaughtUp) {
    Clock::BeginFrame(3600);
    int steps = 0;
    while (Clock::BeginStep()) ++steps;
    EXPECT_LE(steps, 17);
    EXPECT_FLOAT_EQ(Clock::UnscaledDelta(), 3600);
}
