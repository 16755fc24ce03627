/*
 * Drives a picker wheel by drag, tap, mouse wheel and arrow keys, and checks which value rests in
 * the middle and which choices are reported. Offer fills the wheel and starts an empty record in
 * chosen; Roll and Seen then work on whichever of its lists is shown. With five entries the wheel
 * has ends, with six it goes round.
 */
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Selectable.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/UnitFluidScrollUI.h"

namespace {
using RowState = UnitFluidScrollItemUI::State;

struct PickerTest : ShownTest {
    SceneObject& root = Show("<Canvas><PickerWheel/></Canvas>");
    UnitFluidScrollUI& wheel = *root.GetBelow<UnitFluidScrollUI>();
    std::vector<int> chosen;

    // Values run from 1 to count, and first and disabled are values too, not positions from zero.
    // With -1 nothing is disabled.
    void Offer(int count, int first, int disabled = -1) {
        UnitFluidScrollUI::SetInfo info{.defaultIndex = first};
        for (int i = 1; i <= count; ++i) info.lstDetailItem.push_back({std::to_string(i * 10), i});
        if (disabled > 0) info.lstDetailItem[size_t(disabled - 1)].isDisable = true;
        info.onChanged = [this](auto& row) { chosen.push_back(row->value()); };
        chosen.clear();
        wheel.Apply(info);
        Frames(1);
    }
    // That many rows of 44 on.
    void Roll(int rows) {
        Vec2 middle = MiddleOf(*Shown().object().rect());
        Press(middle);
        // The first 9 units just begin the drag; the steps after it add 44 for each row. A
        // negative count rolls back.
        for (int i = 0; i <= 10; ++i) Touches::Move(middle + Vec2(0, 9 + 44 * float(rows) * float(i) / 10)), Frames(1);
        // The finger rests before it lets go, so no fling adds to the distance.
        Seconds(1);
        Touches::Release();
        Seconds(1);
    }
    ScrollRect& Shown() {
        for (auto& scroll : root.GetAllBelow<ScrollRect>())
            if (scroll->isShown()) return *scroll;
        throw Error("no list is shown");
    }
    // Within this fixture the name hides the MiddleOf that takes a scene object, so callers here
    // pass a rect.
    static Vec2 MiddleOf(const LayoutRect& rect) { return rect.WorldBox().center(); }
    // What stands in the middle of the wheel, and how many rows are lit.
    std::pair<int, int> Seen() {
        int value = 0, lit = 0;
        for (auto& row : Shown().object().GetAllBelow<UnitFluidScrollItemUI>()) {
            // A row counts as chosen when its centre is within one unit of the list's. If none is,
            // the value stays 0.
            if (std::abs(MiddleOf(*row->rectTransform()).y - MiddleOf(*Shown().object().rect()).y) < 1)
                value = row->value();
            lit += row->state() == RowState::Selected;
        }
        return {value, lit};
    }
};
}  // namespace

TEST_F(PickerTest, AFewChoicesHaveAFirstAndALast) {
    for (int first : {0, 1}) {
        Offer(5, first);
        // A default of 0 selects the first entry, just as 1 does.
        EXPECT_EQ(Seen(), std::pair(1, 1));
    }
    Offer(5, 2);
    EXPECT_EQ(wheel.selectedItemUI()->value(), 2);
    Roll(2);
    EXPECT_EQ(Seen(), std::pair(4, 1));
    EXPECT_EQ(chosen.back(), 4);
    // Four rows on from 4 would be 8, but the list ends at 5.
    Roll(4);
    EXPECT_EQ(Seen(), std::pair(5, 1));
    chosen.clear();
    // Goes back to the default entry without calling onChanged.
    wheel.Reset();
    EXPECT_EQ(Seen(), std::pair(2, 1));
    EXPECT_TRUE(chosen.empty());
}

TEST_F(PickerTest, ManyGoRound) {
    Offer(6, 1);
    EXPECT_EQ(Seen(), std::pair(1, 1));
    Roll(-2);
    EXPECT_EQ(Seen(), std::pair(5, 1));
    // Two rows back from 1 pass over 6, and just the resting value is reported.
    EXPECT_EQ(chosen, std::vector{5});
    Touches::Move(MiddleOf(*Shown().object().rect()));
    // Each notch moves one row and has half a second to settle, so 6, 1 and 2 are all reported.
    for (int i = 0; i < 3; ++i) Touches::Wheel({0, -1}), Seconds(0.5f);
    EXPECT_EQ(Seen(), std::pair(2, 1));
    EXPECT_EQ(chosen, (std::vector{5, 6, 1, 2}));
}

TEST_F(PickerTest, AChoiceIsTouchedOrReachedWithTheArrowKeys) {
    for (int count : {5, 6}) {
        Offer(count, 3);
        // 88 units below the middle is two rows on, from 3 to 5.
        Tap(MiddleOf(*Shown().object().rect()) - Vec2(0, 88));
        Seconds(1);
        EXPECT_EQ(Seen(), std::pair(5, 1));
        // Arrow keys go to the selected object, so the wheel is selected first.
        Touches::Select(&wheel.object().GetBelow<Selectable>()->object());
        for (auto* key : {"Up", "Up", "Down"}) Touches::Key(key), Seconds(0.5f);
        EXPECT_EQ(Seen(), std::pair(4, 1));
        EXPECT_EQ(chosen, (std::vector{5, 4, 3, 4}));
    }
}

TEST_F(PickerTest, WhatIsNotOnOfferStaysPale) {
    Offer(4, 1, 2);
    Roll(1);
    EXPECT_EQ(wheel.selectedItemUI()->value(), 2);
    // A disabled row can rest in the middle and is still returned as the selected item, but no row
    // is lit.
    EXPECT_EQ(Seen(), std::pair(2, 0));
    Roll(1);
    EXPECT_EQ(Seen(), std::pair(3, 1));
    Offer(0, 1);
    EXPECT_FALSE(wheel.selectedItemUI());
}
