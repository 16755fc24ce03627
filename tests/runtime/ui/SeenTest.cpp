/*
 * Feeds a made-up series of frames and pictures to Clock and Seen, and checks which game time
 * Seen::At gives for a moment of real time. Game time runs at half speed, so one picture's 0.16 s
 * are 0.08 s in the game.
 */
#include "runtime/ui/Seen.h"

#include <gtest/gtest.h>

#include "runtime/base/Clock.h"

TEST(Seen, APressCountsForThePictureOfItsMoment) {
    // A slow machine, with the game at half speed: a picture every 0.16 s, each shown 0.1 s after its frame began.
    constexpr double apart = 0.16, drawing = 0.1;
    EXPECT_EQ(Seen::At(0), 0) << "before the first picture";
    Clock::SetTimeScale(0.5f);
    auto shownAt = [](int picture) { return picture * apart + drawing; };
    for (int picture = 1; picture <= 100; ++picture) {
        Clock::BeginFrame(apart);
        Seen::PictureShown(shownAt(picture));
    }
    const double last = Clock::GameTime(), each = apart / 2;
    const std::tuple<const char*, double, double> moments[] = {
        {"the last picture", shownAt(100), last},
        {"since then it has run on", shownAt(100) + 0.05, last + 0.025},
        {"a long halt isn't caught up", shownAt(100) + 60, last + 0.5 / 3},
        {"told of late", shownAt(95), last - 5 * each},
        {"between two pictures", shownAt(95) + apart / 4, last - 4.75 * each},
        {"longer ago than pictures are remembered", shownAt(2), last - 63 * each},
    };
    for (auto& [what, realTime, seen] : moments) EXPECT_NEAR(Seen::At(realTime), seen, 1e-5) << what;
}
