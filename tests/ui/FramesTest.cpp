/*
 * Tests the frames that screens are built in: popup, sliding panel, two-sided button and tabs.
 * Each test makes a frame on a stage of its own, initializes it, and then touches it or calls it
 * while callbacks write down what they hear. For tabs, SetTab describes them, Apply shows them and
 * the Select methods choose, so the tests call them in that order. The stage and the lock manager
 * are shared by all tests and are emptied when a fixture ends.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/AppTables.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/frames/PopupFrameRC.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/frames/RightSlideFrameUI.h"
#include "ui/frames/SelectButtonFrameUI.h"
#include "ui/frames/TabFrameUI.h"

namespace {
struct FramesTest : testing::Test {
    ~FramesTest() override { Stage::Clear(); }

    template <class T>
    static Ref<T> Make(const char* path) {
        // The template's root becomes a child of a new screen, and T is looked for on that root
        // itself.
        return Stage::Clone(Template::Load(path)->root(), &Stage::Create("screen")).Get<T>();
    }
    static void Pass(float seconds) {
        // Time passes in frames of 0.01 seconds. The half rounds to the nearest count, so a
        // product just below 30 still gives 30 frames and not 29.
        for (int i = 0; i < int(seconds * 100 + 0.5f); ++i) Stage::Frame(0.01);
    }
};

struct TabFrameTest : FramesTest {
    // Made before the constructor's body runs, which then calls Init on it.
    Ref<TabFrameUI> frame = Make<TabFrameUI>("widgets/TabFrame");
    std::vector<std::string> calls;

    TabFrameTest() { frame->Init(); }
    // The manager is global, so a lock set by one test would otherwise hide tabs in the next.
    ~TabFrameTest() override { DataCenter::Inst::contentsLockMgr = nullptr; }

    TabFrameUI::SubTabUI Tab(const std::string& name, bool active = true) {
        // Takes the name by value, because the callback outlives this call. It notes the name and
        // then refreshes the frame, as a screen would.
        auto call = [this, name] {
            calls.push_back(name);
            frame->Refresh();
        };
        return {.title = name, .active = active, .onClickAction = call};
    }
    // What can be read, the chosen ones in brackets.
    std::string Read(const char* row) const {
        std::string read;
        for (auto& tab : frame->object().FindBelow(row)->GetAllBelow<Toggle>()) {
            // Tabs that aren't shown are left out, so the text also tells which ones are hidden.
            if (!tab->isShown()) continue;
            std::string name = tab->object().GetBelow<Text>()->GetText();
            read += (read.empty() ? "" : " ") + (tab->isOn() ? "[" + name + "]" : name);
        }
        return read;
    }
    void Touch(const char* tab) { frame->object().FindBelow(tab)->GetBelow<Toggle>()->OnPointerClick({}); }
    static constexpr auto Calls = [](auto... names) { return testing::ElementsAre(names...); };
};
}  // namespace

TEST_F(FramesTest, APopupMakesItsFrameOnceAndBehindItsContent) {
    auto frame = Make<PopupFrameUI>("widgets/Popup");
    int closed = 0;
    frame->onClickClose.Add([&] { ++closed; });
    frame->Init();
    EXPECT_EQ(frame->object().GetAllBelow<PopupFrameRC>().size(), 1u);
    // The first child is drawn first and so lies behind the rest.
    EXPECT_TRUE(frame->object().child(0).Get<PopupFrameRC>());
    frame->SetTitle("Trades");
    EXPECT_EQ(frame->object().GetBelow<Text>()->GetText(), "Trades");
    auto close = frame->object().FindBelow("button_Close");
    close->Get<Button>()->Click();
    EXPECT_EQ(closed, 1);
    frame->SetCloseButton(false);
    EXPECT_FALSE(close->Active());
}

TEST_F(FramesTest, APanelSlidesInAndOut) {
    auto frame = Stage::Create("screen").Add<RightSlideFrameUI>();
    std::string heard;
    frame->onOpenComplete.Add([&] { heard += "open "; });
    frame->onClose.Add([&] { heard += "touched "; });
    frame->onCloseComplete.Add([&] { heard += "closed "; });
    frame->Init();
    auto ground = frame->object().FindBelow("go_BackBG");
    EXPECT_FALSE(ground->Active());
    frame->Open();
    EXPECT_TRUE(ground->Active());
    // After 0.1 seconds the panel is still on its way, and 0.3 seconds later it must have arrived.
    Pass(0.1f);
    EXPECT_EQ(heard, "");
    Pass(0.3f);
    // A touch on the ground is only reported. The panel stays open until Close is called.
    ground->Get<Button>()->Click();
    Pass(0.5f);
    EXPECT_EQ(heard, "open touched ") << "whether it goes is for the screen to say";
    frame->Close();
    Pass(0.5f);
    EXPECT_EQ(heard, "open touched closed ");
    EXPECT_FALSE(ground->Active());
}

TEST_F(FramesTest, ATouchChoosesTheOtherSide) {
    AppTables::Initialize();
    auto frame = Stage::Create("screen").Add<SelectButtonFrameUI>();
    std::string heard;
    frame->onButtonAction.Add([&](bool isRight) { heard += isRight ? "right " : "left "; });
    frame->Init();
    // Starts on the right side, and setting it up is not heard as a choice.
    frame->Apply("Batters", "Pitchers", true);
    EXPECT_EQ(heard, "");
    // The same button is clicked twice and the side changes each time: from right to left, then
    // back.
    for (int i = 0; i < 2; ++i) frame->object().GetBelow<Button>()->Click();
    EXPECT_EQ(heard, "left right ");
}

TEST_F(TabFrameTest, TouchedTabsCallTheirScreen) {
    frame->SetTab(0, Tab("Squad"));
    frame->SetTab(1, Tab("Staff"));
    // The first number is the main tab and the second its sub tab. Coach is inactive, and main tab
    // 2 is never set, so both must be passed over without moving the others' numbers.
    frame->SetTab(1, 0, Tab("Coach", false));
    frame->SetTab(1, 1, Tab("Scout"));
    frame->SetTab(1, 2, Tab("Doctor"));
    frame->SetTab(3, Tab("Club"));
    frame->Apply();
    frame->SelectTab(0);
    EXPECT_EQ(Read("MainTabs"), "[Squad] Staff Club");
    EXPECT_EQ(Read("SubTabs"), "");
    // Staff opens on Scout, its first active sub tab. Only the callback of Staff is called for
    // this, as the list of calls below shows.
    Touch("Tab1");
    EXPECT_EQ(Read("MainTabs"), "Squad [Staff] Club");
    EXPECT_EQ(Read("SubTabs"), "[Scout] Doctor");
    Touch("Tab1");
    EXPECT_THAT(calls, Calls("Squad", "Staff")) << "it was chosen already";
    // Choosing by code calls Staff again although it is chosen, which a touch doesn't do. The
    // named sub tab is called after it.
    frame->SelectTab(1, 2);
    EXPECT_EQ(Read("SubTabs"), "Scout [Doctor]");
    EXPECT_THAT(calls, Calls("Squad", "Staff", "Staff", "Doctor"));
}

TEST_F(TabFrameTest, WhatCantBeHadGivesWay) {
    DataCenter::Inst::contentsLockMgr = MakeShared<ContentsLock::Instance>();
    // Locks the contents 7, which the main tab 2 and the sub tab A are given below.
    DataCenter::Inst::contentsLockMgr->Merge(7, "Later");
    frame->SetTab(0, Tab("Hidden", false));
    frame->SetTab(1, Tab("Open"));
    frame->SetTab(1, 0, Tab("A"));
    frame->SetTab(1, 1, Tab("B"));
    frame->SetTab(2, Tab("Locked"));
    frame->Tab(2)->contentsID = frame->Tab(1, 0)->contentsID = 7;
    frame->Apply();
    // Asks for a locked tab. Hidden is inactive, so Open takes its place, and there A is locked
    // too, so B is chosen.
    frame->SelectTab(2, 0);
    EXPECT_THAT(calls, Calls("Open", "B"));
    // Now tabs 0 and 1 are inactive and tab 2 is locked, so nothing can be chosen and both numbers
    // become -1. Apply isn't called again, which is why Open can still be read.
    frame->Tab(1)->active = false;
    frame->SelectTab(1);
    EXPECT_EQ(frame->currMainTab(), -1);
    EXPECT_EQ(frame->currSubTab(), -1);
    EXPECT_EQ(Read("MainTabs"), "[Open] Locked") << "nothing on the screen changes";
}

TEST_F(TabFrameTest, ScreensNumberTheirTabs) {
    for (int i = 0; i < 3; ++i) {
        frame->SetTab(i, Tab("Tab" + std::to_string(i)));
        frame->Tab(i)->index = 10 * i;
    }
    frame->Apply();
    frame->SelectTabByIndex(20);
    // The tabs have the indexes 0, 10 and 20. None has 5, so no callback runs and Tab2 stays
    // chosen.
    frame->SelectTabByIndex(5);
    EXPECT_THAT(calls, Calls("Tab2"));
    EXPECT_EQ(Read("MainTabs"), "Tab0 Tab1 [Tab2]");
}

TEST_F(TabFrameTest, ATabKeepsWhatIsNotGivenAnew) {
    frame->SetTab(0, Tab("Squad"));
    frame->SetTab(0, 0, Tab("Batters"));
    frame->SetTab(0, 1, Tab("Pitchers"));
    frame->Tab(0, 1)->index = 1;
    // Only the notification types are given. The title, the callback and the sub tabs from before
    // must survive, as the calls below prove.
    frame->SetTab(0, {.notiTypes = {Notification::Type::MailBox}});
    frame->Apply();
    // Pitchers has the index 1, so true taken as a number would choose it. Batters is expected
    // instead, and again for 77, which no sub tab has.
    frame->SelectTabByIndex(0, true);
    frame->SelectTabByIndex(0, 77);
    EXPECT_THAT(calls, Calls("Squad", "Batters", "Squad", "Batters")) << "true is no sub tab, and 77 is none either";
    EXPECT_EQ(Read("MainTabs"), "[Squad]");
}
