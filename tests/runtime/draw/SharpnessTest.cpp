#include "runtime/draw/Sharpness.h"

#include <gtest/gtest.h>

namespace {
// A machine that needs so many seconds for a picture with all dots, and some of them in any case.
struct Machine {
    double fixed, dots;
    Sharpness sharpness;
    int changes = 0;

    void Draw(int pictures) {
        for (int i = 0; i < pictures; ++i) {
            const float share = sharpness.share();
            sharpness.PictureTook(fixed + dots * share * share);
            changes += sharpness.share() != share;
        }
    }
};
}  // namespace

TEST(Sharpness, FollowsTheMachine) {
    struct Case {
        double fixed, dots;
        float share;
    };
    for (auto [fixed, dots, share] :
         {Case{0.005, 0.015, 1}, {0.005, 0.03, 0.85f}, {0.01, 0.03, 0.7f}, {0.02, 0.1, 0.5f}}) {
        Machine machine{fixed, dots};
        machine.Draw(40);
        EXPECT_EQ(machine.sharpness.share(), share) << fixed << " " << dots;
    }
}

TEST(Sharpness, LongPicturesNowAndThenChangeNothing) {
    Machine machine{0.005, 0.015};
    for (int i = 0; i < 100; ++i) {
        machine.sharpness.PictureTook(1.5);
        machine.Draw(4);
    }
    EXPECT_EQ(machine.changes, 0);
}

TEST(Sharpness, ComesBackWhenThereIsTimeAgain) {
    Machine machine{0.02, 0.2};
    machine.Draw(100);
    EXPECT_EQ(machine.sharpness.share(), 0.5f);
    machine.fixed = 0.003;
    machine.dots = 0.01;
    machine.Draw(30);
    EXPECT_EQ(machine.sharpness.share(), 0.5f) << "a short rest is no reason";
    machine.Draw(500);
    EXPECT_EQ(machine.sharpness.share(), 1);
}

// Just beside each border between two steps the picture must come to rest.
TEST(Sharpness, DoesNotSwing) {
    for (double dots = 0.02; dots < 0.12; dots += 0.005) {
        Machine machine{0, dots};
        machine.Draw(6000);
        EXPECT_LE(machine.changes, 12) << dots;
    }
}
