/*
 * Builds small canvases from XML and checks the boxes their nodes get, and which graphic a point
 * on the screen meets. World boxes are in screen pixels with y growing upward, and the canvases
 * are drawn for 1280 by 720. The tests run no frames: a box asked for right after a change of
 * screen, size or position must already be the new one.
 */
#include <gtest/gtest.h>

#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

// googletest looks for PrintTo in the namespace of the argument's type and shows a failed
// comparison with it. That lookup doesn't reach into the unnamed namespace below, so it stands
// outside.
static void PrintTo(const Box& box, std::ostream* out) {
    *out << box.min.x << ' ' << box.min.y << " to " << box.max.x << ' ' << box.max.y;
}

namespace {
// The clone belongs to the stage: the reference holds until Stage::Clear, while the template
// itself is let go here.
SceneObject& Show(const char* xml) {
    auto made = Template::FromText("test", xml);
    EXPECT_TRUE(made && made->problems().empty());
    return Stage::Clone(made->root());
}
struct LayoutTest : testing::Test {
    void TearDown() override {
        Stage::Clear();
        // The screen's size is shared by all tests, so a resized one has to be put back.
        Screen::Resize({1280, 720});
    }
};
Box Where(SceneObject& canvas, const char* name) { return canvas.FindBelow(name)->rect()->WorldBox(); }
}  // namespace

TEST_F(LayoutTest, SidesHangOnTheParent) {
    auto& canvas = Show(R"(<Canvas>
        <Node name="corner" right="24" top="16" size="100 50"/>
        <Node name="wide" left="10" right="30" top="0" height="64"/>
        <Node name="over" left="-10" right="30" top="0" height="64"/>
        <Node name="middle" size="200 100"><Node name="inner" margin="10 20 30 40"/></Node>
        <Node name="all" anchor="stretch"/>
    </Canvas>)");
    EXPECT_EQ(Where(canvas, "corner"), (Box{{1156, 654}, {1256, 704}}));
    EXPECT_EQ(Where(canvas, "wide"), (Box{{10, 656}, {1250, 720}}));
    EXPECT_EQ(Where(canvas, "over"), (Box{{-10, 656}, {1250, 720}}));
    // The margin's order is left, top, right, bottom: the middle node spans 540 to 740 and 310 to
    // 410, which leaves 550 to 710 and 350 to 390.
    EXPECT_EQ(Where(canvas, "inner"), (Box{{550, 350}, {710, 390}}));
    Screen::Resize({1920, 1080});
    // 1920 / 1280 is 1.5, so the right edge goes from 1256 to 1884 and the top from 704 to 1056.
    EXPECT_EQ(Where(canvas, "corner"), (Box{{1734, 981}, {1884, 1056}}));
    Screen::Resize({2560, 1080});  // wider than the design: more room, no stretching
    EXPECT_EQ(Where(canvas, "all"), (Box{{0, 0}, {2560, 1080}}));
    canvas.FindBelow("middle")->SetScale({2, 2, 1});
    // The height sets the scale here, 1080 / 720 = 1.5, and the node's own 2 comes on top: 200 *
    // 1.5 * 2 = 600.
    EXPECT_EQ(Where(canvas, "middle").size(), Vec2(600, 300));
}

TEST_F(LayoutTest, TallScreensAreSharedOut) {
    auto& canvas = Show(R"(<Canvas>
        <Node name="tiles" left="0" right="0" top="100" bottom="0"><add class="TallGroup" drawn="620" gap="20"/>
            <Node name="upper" left="0" top="0" size="100 300"/>
            <Node name="lower" left="0" bottom="0" size="100 300"/>
        </Node>
        <Node name="column" right="0" width="100" top="100" bottom="0">
            <add class="TallGroup" drawn="620" keepsSizes="true"/>
            <Node name="head" top="10" height="40"/>
            <Node name="middle" height="40"/>
            <Node name="foot" bottom="10" height="40"/>
            <Node name="ground" anchor="stretch"/>
        </Node>
    </Canvas>)");
    auto spans = [&](const char* name) { return Vec2(Where(canvas, name).min.y, Where(canvas, name).max.y); };
    EXPECT_EQ(spans("upper"), Vec2(320, 620)) << "as drawn";
    EXPECT_EQ(spans("middle"), Vec2(290, 330));
    // The width still gives a scale of 1, so the canvas is 240 taller and both groups grow from
    // 620 to 860.
    Screen::Resize({1280, 960});
    // Without the gap 600 became 840, a factor of 1.4: each tile's 300 becomes 420.
    EXPECT_EQ(spans("upper"), Vec2(440, 860));
    EXPECT_EQ(spans("lower"), Vec2(0, 420)) << "the gap is the same";
    EXPECT_EQ(spans("head"), Vec2(810, 850));
    // With keepsSizes the height stays 40 and only the place moves: the centre goes from 310 to
    // 430, half of 860.
    EXPECT_EQ(spans("middle"), Vec2(410, 450));
    EXPECT_EQ(spans("foot"), Vec2(10, 50));
    EXPECT_EQ(spans("ground"), Vec2(0, 860));
}

TEST_F(LayoutTest, AHiddenPartIsRightWhenItShows) {
    auto& canvas =
        Show(R"(<Canvas><Node name="box" size="100 100"><Node name="in" active="false" margin="0"/></Node></Canvas>)");
    auto box = canvas.FindBelow("box"), in = canvas.FindBelow("in");
    box->rect()->SetSize({300, 200});
    // An inactive node is measured on demand and follows its parent's new size.
    EXPECT_EQ(in->rect()->MeasuredSize(), Vec2(300, 200)) << "asked while hidden";
    box->rect()->SetPosition({50, 0});
    in->SetActive(true);
    EXPECT_EQ(in->rect()->WorldBox(), box->rect()->WorldBox());
}

TEST_F(LayoutTest, TouchesFindWhatIsOnTop) {
    auto& canvas = Show(R"(<Canvas>
        <Canvas name="popup" ownSorting="true" sortingOrder="5" size="200 200"><Graphic name="high" anchor="stretch"/></Canvas>
        <Graphic name="low" size="400 400"/>
        <CanvasGroup name="ghost" blocksTouches="false" size="600 600"><Graphic name="through" anchor="stretch"/></CanvasGroup>
        <Mask name="window" left="0" bottom="0" size="50 50"><Graphic name="cut" left="0" bottom="0" size="100 100"/></Mask>
    </Canvas>)");
    auto at = [](float x, float y) {
        auto found = Screen::At({x, y});
        return found ? found->name : "";
    };
    // The popup comes first among its siblings, yet its sorting order puts it above them.
    EXPECT_EQ(at(640, 360), "high");
    // "through" is drawn later and covers this point, but its group lets touches pass to "low".
    EXPECT_EQ(at(480, 360), "low");
    EXPECT_EQ(at(360, 360), "");
    EXPECT_EQ(at(40, 40), "cut");
    // "cut" reaches to 100, but the mask ends at 50 and cuts touches off as well.
    EXPECT_EQ(at(60, 40), "");
    canvas.FindBelow("popup")->Get<Canvas>()->SetSortingOrder(-1);
    EXPECT_EQ(at(640, 360), "low");
}
