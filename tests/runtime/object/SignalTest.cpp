#include "runtime/object/Signal.h"

#include <gtest/gtest.h>

#include "runtime/object/Stage.h"

namespace {
Signal money, cards;

struct Screen : Lives {
    bool isActive() const { return isOpen; }
    void Draw() { ++drawn; }

    bool isOpen = true;
    int drawn = 0;
};
}  // namespace

TEST(Signal, DrawsAScreenOnceWhateverHasChanged) {
    Screen screen;
    Follow(&screen, &Screen::Draw, money, cards);
    Signal::TellAll();
    EXPECT_EQ(screen.drawn, 0);
    money.Raise(), cards.Raise(), money.Raise();
    Stage::Frame(0);
    EXPECT_EQ(screen.drawn, 1);
    Stage::Frame(0);
    EXPECT_EQ(screen.drawn, 1);
}

TEST(Signal, AHiddenScreenHearsNothingAndNeitherDoesOneThatIsGone) {
    Screen hidden{};
    hidden.isOpen = false;
    int drawn = 0;
    {
        Screen gone;
        Follow(
            &gone, [&] { ++drawn; }, money);
    }
    Follow(&hidden, &Screen::Draw, money);
    money.Raise();
    EXPECT_EQ(Signal::TellAll(), 1);
    hidden.isOpen = true;
    Signal::TellAll();
    EXPECT_EQ(hidden.drawn + drawn, 0);
}

TEST(Signal, WhoChangesWhatHeFollowsHasHisTurnInTheNextFrame) {
    Screen screen;
    Follow(
        &screen,
        [&] {
            if (++screen.drawn < 5) money.Raise();
        },
        money);
    money.Raise();
    EXPECT_EQ(Signal::TellAll(), 1);
    EXPECT_EQ(screen.drawn, 1);
    Signal::TellAll();
    EXPECT_EQ(screen.drawn, 2);
}
