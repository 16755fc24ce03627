/*
 * Shows two kinds of endless scroll area in a headless scene and checks what stands in the window
 * after scrolling, jumping, dragging and refilling. The InfiniteScrollRect tests keep a few row
 * objects and refill them with other entries, so the order of fills is checked as well as the
 * places. The LoopScrollRect tests instead carry four fixed items round from one end to the other
 * and record which item was moved. Expected places follow from the sizes in the markup, so
 * changing a size or spacing changes the numbers in the tests.
 */
#include "runtime/ui/Panel.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/scroll/InfiniteScrollRect.h"
#include "ui/widgets/scroll/LoopScrollRect.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

namespace {
struct InfiniteTest : ShownTest {
    SceneObject& root = Show(R"(<Canvas><UnitScrollRectUI size="100 100">
        <InfiniteScrollRect field="scrollRectObject" anchor="stretch"><Graphic anchor="stretch"/>
            <ColumnGroup field="content" anchor="stretch-top" spacing="10"><add class="SizeFitter" width="false"/>
            </ColumnGroup></InfiniteScrollRect>
        <UnitLoopScrollItem field="itemTemplate" active="false" size="100 40"/></UnitScrollRectUI></Canvas>)");
    // Members are initialised in the order they are declared, so root has to stay above the
    // references that are looked up in it.
    UnitScrollRectUI& list = *root.GetBelow<UnitScrollRectUI>();
    InfiniteScrollRect& scroll = *root.GetBelow<InfiniteScrollRect>();
    std::vector<int> filled;
    int ends = 0;

    // The fill callback notes each index it is asked for. The first four fills are dropped after
    // one frame, so a test sees just those that its own scrolling causes.
    void ShowEntries(int total) {
        list.ShowList<UnitLoopScrollItem>(total, [this](UnitLoopScrollItem& row, int index) {
            row.Apply(index);
            filled.push_back(index);
        });
        scroll.onEndScroll.Add([this] { ++ends; });
        Frames(1);
        filled.clear();
    }
    // Which entries stand in the window, and where the first one's upper edge is below the window's.
    std::pair<std::vector<int>, float> Seen() {
        std::vector<std::pair<float, int>> rows;
        // World y grows upwards: max.y is the upper edge, and a row's distance below the window's
        // top is window.max.y minus its own max.y.
        Box window = scroll.object().rect()->WorldBox();
        for (auto& row : list.content()->object().GetAllBelow<UnitLoopScrollItem>()) {
            Box box = row->rectTransform()->WorldBox();
            // The 0.1 margin leaves out rows that merely touch an edge. At rest, entry 2 starts
            // exactly 100 units down, at the lower edge, and does not count.
            if (box.max.y > window.min.y + 0.1f && box.min.y < window.max.y - 0.1f)
                rows.emplace_back(window.max.y - box.max.y, row->scrollIndex);
        }
        std::ranges::sort(rows);
        std::vector<int> entries;
        for (auto& row : rows) entries.push_back(row.second);
        return {entries, rows.empty() ? 0 : rows[0].first};
    }
    // Positive units move the content up, towards later entries.
    void ScrollBy(float units) { scroll.SetContentPosition(scroll.content->Position() + Vec2(0, units)); }
};
}  // namespace

TEST_F(InfiniteTest, RowsGoRoundFromOneEndToTheOther) {
    ShowEntries(20);
    ASSERT_EQ(scroll.viewCount(), 4);
    // Four of the 20 entries are on rows already, which leaves 16 to come in: 4 to 19 going down,
    // then 15 to 0 going back.
    std::vector<int> down(16), up(16);
    for (int i = 0; i < 16; ++i) {
        down[size_t(i)] = 4 + i;
        up[size_t(i)] = 15 - i;
    }
    // 20 rows of 40 with gaps of 10 are 990 long, so a window of 100 can travel 890. 100 steps of
    // 9 make 900 and reach the end.
    for (int i = 0; i < 100; ++i) ScrollBy(9);
    EXPECT_EQ(filled, down) << "each row that comes in, and none past the last entry";
    EXPECT_EQ(ends, 1);
    scroll.ScrollToBottom();
    // At 890, entry 18 starts at 900, hence 10 below the window's top.
    EXPECT_EQ(Seen(), (std::pair{std::vector{18, 19}, 10.0f}));

    filled.clear();
    for (int i = 0; i < 110; ++i) ScrollBy(-9);
    EXPECT_EQ(filled, up);
    EXPECT_EQ(scroll.firstIndex(), 0);
}

TEST_F(InfiniteTest, AWindowThatGrowsStaysFull) {
    auto resize = [&](float height) { list.object().rect()->SetHeight(height), Seconds(1); };
    ShowEntries(20);
    scroll.ShowEntry(12);
    resize(300);
    // A row and its gap take 50, so 300 units hold six entries, beginning with 12 at the top edge.
    EXPECT_EQ(Seen(), (std::pair{std::vector{12, 13, 14, 15, 16, 17}, 0.0f}));
    scroll.ScrollToBottom();
    resize(500);
    // The last 500 of 990 units begin at 490, and entry 10 starts at 500.
    EXPECT_EQ(Seen(), (std::pair{std::vector{10, 11, 12, 13, 14, 15, 16, 17, 18, 19}, 10.0f}));
    scroll.ResetPosition();
    EXPECT_EQ(Seen().first.front(), 0);
    EXPECT_EQ(Seen().first.back(), 9);
}

TEST_F(InfiniteTest, AListThatIsFilledAgainGoesBackToItsPlace) {
    ShowEntries(20);
    // The second step adds to the first, so the places tried are 15 and 430. Both still exist when
    // the list comes back with 19 entries, which can travel 840.
    for (float scrolled : {15.0f, 415.0f}) {
        ScrollBy(scrolled);
        auto seen = Seen();
        list.FillAgain([this] { ShowEntries(19); });
        EXPECT_EQ(Seen(), seen);
    }
}

TEST_F(InfiniteTest, TheListIsAsLongAsItsEntries) {
    ShowEntries(10000);
    scroll.SetNormalizedPosition({0, 0.5f});
    EXPECT_EQ(filled.size(), 4u) << "a jump fills each row once";
    EXPECT_NEAR(scroll.NormalizedPosition().y, 0.5f, 0.001f);
    // 10000 entries are 499990 long. Half of the travel of 499890 is 249945, just past the end of
    // entry 4998 at 249940, so 4999 comes first.
    EXPECT_EQ(Seen().first.front(), 4999);
    EXPECT_LT(scroll.SeenPart(1), 0.001f);
    scroll.ScrollToBottom();
    EXPECT_EQ(Seen().first.back(), 9999);

    filled.clear();
    scroll.ResetPosition();
    EXPECT_EQ(filled, (std::vector{0, 1, 2, 3}));
    EXPECT_EQ(Seen(), (std::pair{std::vector{0, 1}, 0.0f}));
}

TEST_F(InfiniteTest, TheFingerPullsFlingsAndMeetsTheEnds) {
    ShowEntries(10000);
    Vec2 middle = MiddleOf(scroll.object());
    Press(middle);
    for (int i = 1; i <= 41; ++i) {  // the first step begins the drag
        Touches::Move(middle + Vec2(0, float(i) * 10));
        Frames(1);
    }
    // The 40 steps after the first move the list 400 units, which is eight rows of 50.
    EXPECT_EQ(Seen(), (std::pair{std::vector{8, 9}, 0.0f})) << "it follows the finger, also past its few rows";
    Touches::Release();
    Frames(1);
    EXPECT_GT(scroll.velocity.y, 300);
    Seconds(5);
    EXPECT_GT(Seen().first.front(), 12) << "it went on by itself";

    scroll.ResetPosition();
    Press(middle);
    Touches::Move(middle - Vec2(0, 20));
    Touches::Move(middle - Vec2(0, 80));
    Frames(1);
    float pulled = Seen().second;
    EXPECT_GT(pulled, 10);
    EXPECT_LT(pulled, 50) << "it gives way like rubber";
    Touches::Release();
    Seconds(1);
    EXPECT_EQ(Seen(), (std::pair{std::vector{0, 1}, 0.0f}));
}

TEST_F(InfiniteTest, ALongListRestsOnWholeRows) {
    SceneObject& other = Show(R"(<Canvas><LongList size="100 400"/>
        <UnitLoopScrollItem name="row" active="false" size="100 40"/></Canvas>)");
    auto rows = other.GetBelow<UnitScrollRectUI>();
    rows->SetItemTemplate(other.FindBelow("row"));
    auto show = [&] { rows->ShowList<UnitLoopScrollItem>(10000, [](auto& row, int index) { row.Apply(index); }); };
    // How far the first row object stands from the window's top, counted in rows of 40. A whole
    // number means that no row is cut at the top edge.
    auto place = [&] {
        auto& first = rows->content()->object().child(0);
        return (rows->object().rect()->WorldBox().max.y - first.rect()->WorldBox().max.y) / 40;
    };
    show();
    Vec2 middle = MiddleOf(rows->object());
    Drag(middle, middle + Vec2(0, 150));
    Seconds(4);
    EXPECT_NEAR(place(), std::round(place()), 0.01f);
    // The drag alone covers less than four rows, so an index above 6 has to come from the movement
    // after release.
    EXPECT_GT(rows->FindItem<UnitLoopScrollItem>(0)->scrollIndex, 6) << "a fling";
    Drag(middle, middle + Vec2(0, 90));
    // Shown again straight after the release, while the list may still be moving. That movement
    // must not carry over into the new list.
    show();
    Seconds(1);
    EXPECT_EQ(rows->FindItem<UnitLoopScrollItem>(0)->scrollIndex, 0);
    EXPECT_NEAR(place(), 0, 0.01f) << "a new list begins at its start";
}

TEST_F(InfiniteTest, AShortListIsAPlainOne) {
    ShowEntries(2);
    // Two rows are 90 long and fit into the window of 100, so the list returns to its start and no
    // row is filled again.
    ScrollBy(500);
    Seconds(1);
    EXPECT_TRUE(filled.empty());
    EXPECT_EQ(Seen(), (std::pair{std::vector{0, 1}, 0.0f}));
}

namespace {
struct LoopTest : ShownTest {
    SceneObject& root = Show(R"(<Canvas><LoopScrollRect horizontal="true" vertical="false" size="250 50">
        <Graphic anchor="stretch"/>
        <RowGroup field="content" left="0" height="50" spacing="10"><add class="SizeFitter" height="false"/>
            <UnitLoopScrollItem name="0" size="100 50"/><UnitLoopScrollItem name="1" scrollIndex="1" size="100 50"/>
            <UnitLoopScrollItem name="2" scrollIndex="2" size="100 50"/>
            <UnitLoopScrollItem name="3" scrollIndex="3" size="100 50"/></RowGroup></LoopScrollRect></Canvas>)");
    LoopScrollRect& scroll = *root.GetBelow<LoopScrollRect>();
    std::string moved;

    LoopTest() {
        // The listener is added after the first layout frame, so moved holds just what a test
        // itself sets off.
        Frames(1);
        scroll.onItemUpdated.Add([this](const Ref<SceneObject>& item) { moved += item->name; });
    }
    float PlaceOf(const char* name) {
        return root.FindBelow(name)->rect()->WorldBox().min.x - scroll.object().rect()->WorldBox().min.x;
    }
};
}  // namespace

TEST_F(LoopTest, ItNeverRunsOutAndNothingJumps) {
    // The four items with their gaps are 430 wide. At -170 the right end is at 260, still beyond
    // the window's 250, so no item has to move.
    scroll.SetContentPosition({-170, 0});
    EXPECT_EQ(moved, "") << "its last 250 units";
    // At -190 the right end would be at 240, so item 0 goes behind item 3, 10 after it, to 250.
    // Item 2 stays at 220 - 190 = 30.
    scroll.SetContentPosition(scroll.content->Position() - Vec2(20, 0));
    EXPECT_EQ(moved, "0");
    EXPECT_NEAR(PlaceOf("2"), 30, 0.01f);
    EXPECT_NEAR(PlaceOf("0"), 250, 0.01f);
    // Item 1 goes from -80 to 10, which opens a gap on the left, and item 0 returns in front of it
    // at 10 - 110 = -100.
    scroll.SetContentPosition(scroll.content->Position() + Vec2(90, 0));
    EXPECT_EQ(moved, "00");
    EXPECT_NEAR(PlaceOf("0"), -100, 0.01f);
}

TEST_F(LoopTest, AFingerTurnsItForEver) {
    Vec2 middle = MiddleOf(scroll.object());
    Press(middle);
    // The first step begins the drag and the other 44 move 440 units, four times the 110 that an
    // item and its gap take.
    for (int i = 1; i <= 45; ++i) {
        Touches::Move(middle - Vec2(float(i) * 10, 0));
        Frames(1);
    }
    EXPECT_NEAR(PlaceOf("0"), 0, 0.5f) << "once around";
    EXPECT_EQ(scroll.GetFirstItemIndex(), 0);
    Touches::Release();

    scroll.dragLock = true;
    // Ends what is left of the movement, so that place can change through the locked drag alone.
    scroll.StopMovement();
    float place = PlaceOf("1");
    Drag(middle, middle - Vec2(50, 0));
    EXPECT_EQ(PlaceOf("1"), place);
}

TEST_F(LoopTest, JumpsToAnIndex) {
    scroll.ChangeIndex(3);
    EXPECT_NEAR(PlaceOf("3"), 0, 0.01f);
    EXPECT_NEAR(PlaceOf("0"), 110, 0.01f);
    EXPECT_EQ(scroll.GetFirstItemIndex(), 3);
    scroll.ChangeIndex(0);
    EXPECT_TRUE(scroll.IsFirstItem());
    EXPECT_FALSE(scroll.IsLastItem());
    // Changes the order of the items without shifting those in view: item 0 stays at the left edge
    // but no longer counts as the first.
    scroll.ForceUpdatePrevItem();
    EXPECT_NEAR(PlaceOf("0"), 0, 0.01f) << "the picture stays";
    EXPECT_FALSE(scroll.IsFirstItem());
}
