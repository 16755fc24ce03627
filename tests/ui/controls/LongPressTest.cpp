/*
 * Presses a card with a press time of 0.5 s and counts how often the trigger fires: not at 0.4 s,
 * once by 0.6 s, and not when the finger slides off.
 */
#include "tests/runtime/ui/Shown.h"
#include "ui/controls/LongPressEventTrigger.h"

using LongPressTest = ShownTest;

TEST_F(LongPressTest, OnlyAFingerThatStaysIsALongPress) {
    auto& canvas = Show(
        "<Canvas><Graphic name='card' size='100 100'><add class='LongPressEventTrigger' mPressTime='0.5'/>"
        "</Graphic></Canvas>");
    auto& card = *canvas.FindBelow("card");
    auto trigger = card.Get<LongPressEventTrigger>();
    int told = 0;
    trigger->mOnLongPress.Add([&] { ++told; });
    Press(MiddleOf(card));
    Seconds(0.4f);
    Touches::Release();
    Seconds(1);
    EXPECT_EQ(told, 0);
    Press(MiddleOf(card));
    Seconds(0.6f);
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(trigger->isLongPress) << "the click that follows knows";
    Touches::Release();
    Press(MiddleOf(card));
    // A new press clears the flag that the long press had left set.
    EXPECT_FALSE(trigger->isLongPress);
    Touches::Move({2, 2});
    Seconds(1);
    EXPECT_EQ(told, 1);
}
