#include <gtest/gtest.h>

#include "foundation/tables/AssetBundleLoadTBL.h"
#include "foundation/tables/StringTipTBL.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Touches.h"
#include "ui/LoadingPageUI.h"
#include "ui/LongTouchUI.h"
#include "ui/MainUI.h"
#include "ui/ScreenToolTipUI.h"
#include "ui/UIUtil.h"

OTHER_POPUPS(ScreenToolTipUI, LoadingPage)

namespace {
// What lies over a screen while something is held, or loaded.
struct OverlaysTest : testing::Test {
    OverlaysTest() {
        AssetBundleLoadTBL::Inst().LoadText(
            "1034,In_Common,LongTouchUI\n1040,In_Common,ToolTipRC\n1053,In_Common,ScreenToolTipUI\n");
        StringTipTBL::Inst().LoadText("1,Watch the ball\n");
    }
    ~OverlaysTest() override {
        Touches::Release();
        Stage::Clear();
    }
    SceneObject& Show(const char* xml) {
        auto made = Template::FromText("test", xml);
        EXPECT_TRUE(made->problems().empty());
        return Stage::Clone(made->root());
    }
    void Pass(float seconds) {
        for (int i = 0; i < int(seconds * 50 + 0.5f); ++i) Stage::Frame(0.02);
    }
    void Press(Vec2 at) {
        Touches::Move(at);
        Touches::Press();
    }
};
}  // namespace

TEST_F(OverlaysTest, AnAttachedTooltipShowsWhileThePointerIsThere) {
    auto& canvas = Show(R"(<Canvas>
        <Graphic name="info" at="0 0" size="40 40"><add class="ToolTipUI" pivot="RightBottom"/></Graphic>
        <Graphic name="beside" size="400 400" at="0 220"/>
    </Canvas>)");
    auto text = canvas.GetBelow<Text>();
    UIUtil::SetText(text, "A better eye draws more walks");
    EXPECT_FALSE(text->isShown());
    Touches::Move({640, 360});
    ASSERT_TRUE(text->isShown());
    auto& box = *text->object().parent()->rect();
    EXPECT_EQ(box.MeasuredSize(), text->rect().MeasuredSize() + Vec2(40));
    EXPECT_EQ(box.WorldBox().max.x, 660);
    EXPECT_EQ(box.WorldBox().min.y, 340);
    Touches::Press();
    Touches::Release();
    EXPECT_TRUE(text->isShown()) << "whoever clicks on it wants to read it too";
    Touches::Move({640, 10});
    EXPECT_FALSE(text->isShown());
}

TEST_F(OverlaysTest, AHeldElementOpensTheScreenTooltip) {
    int clicks = 0;
    auto& canvas = Show(R"(<Canvas><Button right="0" top="0" size="60 60">
        <add class="ScreenToolTip" text="All the pitches he knows"/><Graphic anchor="stretch"/>
    </Button></Canvas>)");
    canvas.GetBelow<Button>()->onClick.Add([&] { ++clicks; });
    Press({1260, 700});
    Pass(0.4f);
    Touches::Release();
    Pass(0.4f);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::ScreenToolTipUI));
    EXPECT_EQ(clicks, 1);

    Press({1260, 700});
    Pass(0.6f);
    ASSERT_TRUE(MainUI::IsActiveUI(UI::ScreenToolTipUI));
    auto text = MainUI::GetUI(UI::ScreenToolTipUI)->object().GetBelow<Text>();
    EXPECT_FALSE(text->isShown()) << "it has no title";
    Touches::Release();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::ScreenToolTipUI));
}

TEST_F(OverlaysTest, AScreenTooltipStaysOnTheScreen) {
    for (Vec2 at : {Vec2(1270, 715), Vec2(5, 5), Vec2(-50, 400)}) {
        ScreenToolTipUI::Open(at, "Throws a slow curve when he is behind", "Curve");
        Box box = MainUI::GetUI(UI::ScreenToolTipUI)->object().child(1).rect()->WorldBox();
        EXPECT_GT(box.size().x, 100);
        EXPECT_GE(box.min.x, 0);
        EXPECT_GE(box.min.y, 0);
        EXPECT_LE(box.max.x, 1280);
        EXPECT_LE(box.max.y, 720);
    }
}

TEST_F(OverlaysTest, ALongTouchFillsItsRing) {
    MainUI::Open(UI::LongTouch);
    auto& canvas = Show(R"(<Canvas>
        <Node name="left" left="100" top="100" size="120 168"/><Node name="right" right="100" top="100" size="120 168"/>
    </Canvas>)");
    auto ring = MainUI::GetUI(UI::LongTouch)->object().GetAllBelow<Image>().back();
    auto place = [&] { return ring->rect().WorldBox(); };
    auto& left = *canvas.FindBelow("left")->rect();
    auto& right = *canvas.FindBelow("right")->rect();

    LongTouchUI::Active(left, 0.5f, 0.3f, true);
    EXPECT_TRUE(LongTouchUI::isPlay());
    Pass(0.2f);
    LongTouchUI::Inactive();
    Pass(0.4f);
    EXPECT_FALSE(ring->isShown()) << "let go before it began";

    LongTouchUI::Active(right, 0.5f, 0.3f, true);
    Pass(0.34f);
    ASSERT_TRUE(ring->isShown());
    EXPECT_LT(ring->FillAmount(), 0.2f);
    EXPECT_LT(place().min.x, right.WorldBox().min.x) << "towards the middle";
    LongTouchUI::Active(left, 0.5f, 0.3f, true);
    Pass(0.7f);
    EXPECT_EQ(ring->FillAmount(), 1);
    EXPECT_GT(place().min.x, 640) << "the first one goes on";
    LongTouchUI::Inactive();
    LongTouchUI::Active(left, 0.5f, 0.3f, true);
    Pass(0.34f);
    EXPECT_GT(place().max.x, left.WorldBox().max.x);
    EXPECT_LT(ring->FillAmount(), 0.2f);
}

TEST_F(OverlaysTest, TheLoadingPageIsThereUntilItIsClosed) {
    LoadingPageUI::Doing(0.5f);
    LoadingPageUI::Close();
    LoadingPageUI::Open();
    auto page = MainUI::GetUI(UI::LoadingPage);
    ASSERT_TRUE(page);
    auto bar = page->object().GetBelow<Slider>();
    EXPECT_EQ(page->object().GetBelow<Text>()->GetText(), "Watch the ball");
    LoadingPageUI::Doing(0.5f);
    MainUI::CleanUIs();
    EXPECT_EQ(bar->Value(), 0.5f) << "it stays from one scene to the next";
    LoadingPageUI::Open();
    EXPECT_EQ(MainUI::GetUI(UI::LoadingPage), page);
    EXPECT_EQ(bar->Value(), 0);
    LoadingPageUI::Close();
    EXPECT_FALSE(page);
}
