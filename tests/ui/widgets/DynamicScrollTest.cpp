#include "ui/widgets/scroll/DynamicScroll.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/scroll/InfiniteScrollSnap.h"
#include "ui/widgets/scroll/UnitScrollSnap.h"

// As tall as it is told.
class TallTestRow : public DynamicScrollObject {
public:
    void UpdateScrollObject(const int& height, int) { rectTransform()->SetHeight(float(height)); }

    FIELDS(DynamicScrollObject)
};
COMPONENT(TallTestRow)

namespace {
struct DynamicScrollTest : ShownTest {
    SceneObject& root = Show(R"(<Canvas><DynamicScrollRect size="100 400"><Graphic anchor="stretch"/>
        <ColumnGroup field="content" anchor="stretch-top"><add class="SizeFitter" width="false"/></ColumnGroup>
        </DynamicScrollRect><TallTestRow name="row" active="false" size="100 100"/></Canvas>)");
    Ref<DynamicScrollRect> view = root.GetBelow<DynamicScrollRect>();
    DynamicScroll<int, TallTestRow> list;

    void Open(std::vector<int> heights, int start = 0) {
        list.Initiate(view, std::move(heights), start, root.FindBelow("row"));
        Frames(1);
    }
    // How far an entry's upper edge is below the window's; the rows must touch each other all the way.
    float PlaceOf(int index) {
        float place = 1e6f, last = 0;
        auto rows = list.objectPool.GetAllWithState(true);
        std::ranges::sort(rows, {}, [](auto& row) { return row->CurrentIndex; });
        for (auto& row : rows) {
            Box box = row->rectTransform()->WorldBox();
            float top = view->object().rect()->WorldBox().max.y - box.max.y;
            EXPECT_TRUE(row == rows.front() || std::abs(top - last - list.spacing) < 0.1f) << row->CurrentIndex;
            if (row->CurrentIndex == index) place = top;
            last = top + box.size().y;
        }
        return place;
    }
};
}  // namespace

TEST_F(DynamicScrollTest, HasRowsForTwoWindows) {
    Open(std::vector(50, 100));
    EXPECT_EQ(list.objectPool.GetAllWithState(true).size(), 7u);
    EXPECT_EQ(list.GetHighest()->CurrentIndex, 0);
    EXPECT_EQ(list.GetLowest()->CurrentIndex, 6);
    EXPECT_TRUE(view->Enabled());
    list.ChangeList({100, 100});
    Frames(1);
    EXPECT_EQ(list.objectPool.GetAllWithState(true).size(), 2u);
    EXPECT_FALSE(view->Enabled());
    EXPECT_EQ(PlaceOf(0), 0);
    list.ChangeList({});
    EXPECT_FALSE(list.GetHighest());
}

TEST_F(DynamicScrollTest, ShortRowsAfterTallOnesAreReached) {
    std::vector heights(60, 10);
    std::fill_n(heights.begin(), 3, 400);
    Open(heights);
    float moved = 0;
    list.OnDragEvent = [&](Vec2 by) { moved += by.y; };
    for (int i = 0; i < 200 && view->Overshoot({0, 20}) == Vec2(0); ++i) {
        view->SetContentPosition(view->content->Position() + Vec2(0, 20));
        Frames(1);
    }
    EXPECT_EQ(list.GetLowest()->CurrentIndex, 59);
    EXPECT_NEAR(moved, 3 * 415 + 57 * 25 - 15 - 400, 20);
}

TEST_F(DynamicScrollTest, ARowThatGrowsLetsTheListScroll) {
    Open({100, 100});
    list.GetHighest()->rectTransform()->SetHeight(500);
    list.GetHighest()->refreshListAction();
    EXPECT_TRUE(view->Enabled());
}

TEST_F(DynamicScrollTest, RowsOfAllSizesFollowEachOther) {
    std::vector<int> heights;
    for (int i = 0; i < 60; ++i) heights.push_back(40 + i * 37 % 120);
    Open(heights);
    for (int step : {23, -31, 90}) {
        for (int i = 0; i < 80; ++i) {
            int shown = list.CentralizedObject()->CurrentIndex;
            float place = PlaceOf(shown);
            Vec2 by(0, float(step));
            if (view->Overshoot(by) != Vec2(0)) break;
            view->SetContentPosition(view->content->Position() + by);
            EXPECT_NEAR(PlaceOf(shown), place - float(step), 0.1f) << "nothing jumps";
            Frames(1);
        }
    }
    view->ScrollToBottom();
    Seconds(1);
    EXPECT_NEAR(PlaceOf(59), 400 - float(heights[59]), 0.5f);
    view->ScrollToTop();
    Seconds(1);
    EXPECT_NEAR(PlaceOf(0), 0, 0.5f);
}

TEST_F(DynamicScrollTest, GlidesToAnEntry) {
    Open(std::vector(50, 100), 10);
    EXPECT_NEAR(PlaceOf(10), 0, 0.01f);
    list.MoveToIndex(30, 0.5f);
    Seconds(0.6f);
    EXPECT_NEAR(PlaceOf(30), 150, 0.5f);
    EXPECT_EQ(list.CentralizedObject()->CurrentIndex, 30);
    EXPECT_TRUE(list.CentralizedObject()->IsCentralized);
    EXPECT_THROW(list.MoveToIndex(20, {}), Error);
    list.MoveToIndex(99, {}, 0.01f);
    Seconds(1);
    EXPECT_NEAR(PlaceOf(49), 300, 0.5f) << "the list ends there";

    list.ChangeList(std::vector(12, 100));
    EXPECT_NEAR(PlaceOf(11), 300, 0.5f) << "a shorter list has no such entries";
    list.ChangeList(std::vector(50, 100), 40);
    list.centralizeOnStop = true;
    Vec2 middle = MiddleOf(view->object());
    Drag(middle, middle - Vec2(0, 210));
    Seconds(4);
    EXPECT_NEAR(PlaceOf(list.CentralizedObject()->CurrentIndex), 150, 0.5f);
}

TEST_F(DynamicScrollTest, APoolKeepsAllItMade) {
    pooling::Pooling<TallTestRow> pool;
    pool.Initialize(3, root.FindBelow("row"), &root, false);
    pool.createMoreIfNeeded = false;
    std::string names;
    for (int i = 0; i < 3; ++i) names += pool.Collect()->object().name;
    EXPECT_EQ(names, "012");
    EXPECT_FALSE(pool.Collect());
    pool.Release(pool[1]);
    EXPECT_EQ(pool.GetAllWithState(true), (std::vector{pool[0], pool[2]}));
    EXPECT_EQ(pool.Collect(), pool[1]);
    pool.createMoreIfNeeded = true;
    EXPECT_EQ(pool.Collect()->object().name, "3");
}

namespace {
// Five pages of 200 in a window as wide.
struct SnapTest : ShownTest {
    template <class Snap>
    Ref<Snap> Open(const char* scroll, const char* snap) {
        std::string xml = std::string("<Canvas><") + scroll +
                          " horizontal=\"true\" vertical=\"false\" size=\"200 100\"><add class=\"" + snap +
                          "\"/><Graphic field=\"marker\" anchor=\"stretch\"/><RowGroup field=\"content\" left=\"0\" "
                          "height=\"100\"><add class=\"SizeFitter\" height=\"false\"/>";
        for (int i = 0; i < 5; ++i) xml += "<Node size=\"200 100\"/>";
        auto made = Show((xml + "</RowGroup></" + scroll + "></Canvas>").c_str()).GetBelow<Snap>();
        Frames(1);
        return made;
    }
    // Over so many frames.
    static void Swipe(const SceneObject& on, float way, int frames) {
        Vec2 middle = MiddleOf(on);
        Press(middle);
        for (int i = 1; i <= frames; ++i) Touches::Move(middle + Vec2(way * float(i) / float(frames), 0)), Frames(1);
        Touches::Release();
        Seconds(3);
    }
};
}  // namespace

TEST_F(SnapTest, AQuickSwipeTurnsOnePage) {
    auto snap = Open<InfiniteScrollSnap>("ScrollRect", "InfiniteScrollSnap");
    struct {
        float way;
        int frames, page;
    } cases[] = {{-128, 6, 1}, {-90, 12, 1}, {128, 6, 0}, {-640, 6, 3}};
    for (auto& [way, frames, page] : cases) {
        Swipe(snap->object(), way, frames);
        EXPECT_EQ(snap->Page(), page) << way;
    }
    struct {
        int page, relative;
    } pages[] = {{-1, 4}, {7, 2}, {5, 0}, {-5, 0}};
    for (auto& [page, relative] : pages) EXPECT_EQ(snap->GetRelativePage(page), relative);
}

TEST_F(SnapTest, ARowCoastsAndStopsOnItsMarker) {
    auto snap = Open<UnitScrollSnap>("LoopScrollRect", "UnitScrollSnap");
    std::vector<int> centred;
    snap->onCenter.Add([&](int index) { centred.push_back(index); });
    Swipe(snap->object(), -100, 60);
    EXPECT_EQ(centred, std::vector{1});
    for (int index : {7, -1}) {
        snap->Move(index);
        Seconds(1);
    }
    snap->Next();
    Seconds(1);
    EXPECT_EQ(centred, (std::vector{1, 2, 4, 0}));
    EXPECT_EQ(snap->centerIndex(), 0);
}
