/*
 * Switches the waiting popup on and off and steps the stage to see when its text appears. The
 * popup holds back input from the first call, while the text comes only after a while, so the
 * tests ask for the two separately.
 */
#include "ui/WaitingUI.h"

#include <gtest/gtest.h>

#include "runtime/ui/Text.h"
#include "ui/MainUI.h"

namespace {
struct WaitingTest : testing::Test {
    WaitingTest() { MainUI::Open(UI::Waiting, false); }
    ~WaitingTest() override { Stage::Clear(); }

    void Pass(float seconds) {
        // Frames last 0.1 s, so 0.8 s makes 8 steps and 1.5 s makes 15.
        for (int i = 0; i < int(seconds * 10); ++i) Stage::Frame(0.1);
    }
    // What the player reads; nothing while only touches are held back.
    std::string Shown() {
        auto text = MainUI::GetUI(UI::Waiting)->object().GetBelow<Text>();
        return text->isShown() ? text->GetText() : "";
    }
};
}  // namespace

TEST_F(WaitingTest, AShortWaitIsNotSeen) {
    WaitingUI::Active(true);
    Pass(0.8f);
    EXPECT_EQ(Shown(), "");
    EXPECT_TRUE(MainUI::Shuts()) << "the back key is held";
    WaitingUI::Active(false);
    EXPECT_FALSE(MainUI::Shuts());
    WaitingUI::Active(true);
    Pass(1.5f);
    EXPECT_EQ(Shown(), "Waiting..");
    WaitingUI::Break();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Waiting));
}

TEST_F(WaitingTest, TheLastCallDecidesWhetherItLiesThere) {
    WaitingUI::Active(true);
    WaitingUI::Active(true);
    Pass(1.5f);
    // Calls to open do not add up: one false closes the popup after two trues.
    WaitingUI::Active(false);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Waiting));
    WaitingUI::Active(true);
    EXPECT_NE(Shown(), "") << "it was up already";
    WaitingUI::Break();
    // This false has no true to match. The next true still brings the popup up, but its text stays
    // hidden even after 2 s.
    WaitingUI::Active(false);
    WaitingUI::Active(true);
    Pass(2);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::Waiting));
    EXPECT_EQ(Shown(), "") << "one false too many";
}
