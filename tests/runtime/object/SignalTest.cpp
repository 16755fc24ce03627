#include "runtime/object/Signal.h"

#include <gtest/gtest.h>

#include "runtime/object/Stage.h"

namespace {
Signal money, cards;

struct Page : Lives {
    bool isActive() const { return isOpen; }
    void Draw() { ++drawn; }

    bool isOpen = true;
    int drawn = 0;
};
}  // namespace

TEST(Signal, DrawsAScreenOnceWhateverHasChanged) {
    Page page;
    Follow(&page, &Page::Draw, money, cards);
    Signal::TellAll();
    EXPECT_EQ(page.drawn, 0);
    money.Raise(), cards.Raise(), money.Raise();
    Stage::Frame(0);
    EXPECT_EQ(page.drawn, 1);
    Stage::Frame(0);
    EXPECT_EQ(page.drawn, 1);
}

TEST(Signal, AHiddenScreenHearsNothingAndNeitherDoesOneThatIsGone) {
    Page hidden{};
    hidden.isOpen = false;
    int drawn = 0;
    {
        Page gone;
        Follow(
            &gone, [&] { ++drawn; }, money);
    }
    Follow(&hidden, &Page::Draw, money);
    money.Raise();
    EXPECT_EQ(Signal::TellAll(), 1);
    hidden.isOpen = true;
    Signal::TellAll();
    EXPECT_EQ(hidden.drawn + drawn, 0);
}

TEST(Signal, WhoChangesWhatHeFollowsHasHisTurnInTheNextFrame) {
    Page page;
    Follow(
        &page,
        [&] {
            if (++page.drawn < 5) money.Raise();
        },
        money);
    money.Raise();
    EXPECT_EQ(Signal::TellAll(), 1);
    EXPECT_EQ(page.drawn, 1);
    Signal::TellAll();
    EXPECT_EQ(page.drawn, 2);
}
