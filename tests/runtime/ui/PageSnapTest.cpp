/*
 * Scrolls a row of six pages in a view three pages wide, by calls, drags and the wheel, and checks
 * that it comes to rest on whole pages. The fixture builds the view while its fields are
 * initialised, runs one frame and only then listens, so nothing told in that frame is recorded. A
 * page is 100 wide, and PlaceOf gives 0 for the one at the view's left side.
 */
#include "runtime/ui/PageSnap.h"

#include "runtime/ui/ScrollRect.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct PageSnapTest : ShownTest {
    SceneObject& view = *Show(R"(<Canvas>
        <ScrollRect name="view" horizontal="true" vertical="false" size="300 100"><add class="PageSnap" startPage="1"/>
          <Graphic anchor="stretch"/>
          <RowGroup field="content" left="0" height="100"><add class="SizeFitter"/>
            <Node name="0" size="100 100"/><Node name="1" size="100 100"/><Node name="2" size="100 100"/>
            <Node name="3" size="100 100"/><Node name="4" size="100 100"/><Node name="5" size="100 100"/>
          </RowGroup></ScrollRect></Canvas>)")
                             .FindBelow("view");
    PageSnap& snap = *view.Get<PageSnap>();
    ScrollRect& scroll = *view.Get<ScrollRect>();
    std::vector<int> changing, changed;

    PageSnapTest() {
        Frames(1);
        snap.onPageChanging.Add([this](int page) { changing.push_back(page); });
        snap.onPageChanged.Add([this](int page) { changed.push_back(page); });
    }
    // Where a page's left side stands in the view.
    float PlaceOf(const char* name) {
        return view.FindBelow(name)->rect()->WorldBox().min.x - view.rect()->WorldBox().min.x;
    }
};
}  // namespace

TEST_F(PageSnapTest, TurnsPagesAndStopsAtTheEnds) {
    EXPECT_EQ(snap.viewCount(), 3);
    EXPECT_NEAR(PlaceOf("1"), 0, 0.01f) << "the start page";
    snap.NextPage();
    Frames(5);
    // Still on the way after five frames: the turn is gradual.
    EXPECT_GT(PlaceOf("2"), 0);
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("2"), 0, 0.01f);
    snap.GoToPage(99, true);
    // With three of six pages in view the last start page is 6 - 3 = 3, and 99 is held to that. No
    // frame runs in between, so the jump is immediate.
    EXPECT_NEAR(PlaceOf("3"), 0, 0.01f) << "the last three fill the view";
    snap.NextPage();
    // Page 2 in the middle of three means page 1 at the left. The NextPage before it had nowhere
    // to go and told nothing.
    snap.CenterOn(2);
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("1"), 0, 0.01f);
    EXPECT_EQ(changing, (std::vector<int>{2, 3, 1}));
    EXPECT_EQ(changed, (std::vector<int>{2, 3, 1}));
}

TEST_F(PageSnapTest, ADragEndsOnAWholePage) {
    Vec2 middle = MiddleOf(view);
    // 130 to the left is more than one page and less than two, so the snap has to settle what is
    // left over.
    Drag(middle, middle + Vec2(-130, 0));
    Seconds(1);
    float place = PlaceOf("2") / 100;
    EXPECT_NEAR(place, std::round(place), 0.001f);
    EXPECT_GT(snap.Page(), 1);
}

TEST_F(PageSnapTest, TheWheelTurnsPages) {
    // The wheel acts on what lies under the pointer, so the pointer goes there first.
    Touches::Move(MiddleOf(view));
    Touches::Wheel({0, -1});
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("2"), 0, 0.01f);
    Touches::Wheel({0, 1});
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("1"), 0, 0.01f);
}

TEST_F(PageSnapTest, NoNotchOfTheWheelIsLost) {
    Touches::Move(MiddleOf(view));
    snap.GoToPage(3, true);
    // One notch each frame, faster than a page turns: each has to count from the page aimed at,
    // giving 3 - 3 = 0.
    for (int notch = 0; notch < 3; ++notch) {
        Touches::Wheel({0, 1});
        Frames(1);
    }
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("0"), 0, 0.01f) << "spun fast";

    // Moves the content by two pages behind the snap's back. The next notch must count from there:
    // 0 + 2 + 1 = 3.
    scroll.SetContentPosition(scroll.content->Position() - Vec2(200, 0));
    Touches::Wheel({0, -1});
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("3"), 0, 0.01f) << "after its owner moved it";
}

TEST_F(PageSnapTest, PagesMayChangePlacesOnTheWay) {
    snap.GoToPage(3);
    Frames(5);
    view.FindBelow("0")->SetLast();  // as an endless list does
    // Taking the first page away moved the others 100 to the left; this makes up for it, so the
    // picture doesn't jump.
    scroll.SetContentPosition(scroll.content->Position() + Vec2(100, 0));
    Seconds(0.5f);
    EXPECT_NEAR(PlaceOf("3"), 0, 0.01f);
    // Page "3" is still where the turn ends, but it is now third in the row, so its number is 2.
    EXPECT_EQ(changed, std::vector<int>{2});
}
