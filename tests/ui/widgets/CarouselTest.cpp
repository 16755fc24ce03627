#include "runtime/ui/PageSnap.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Selectable.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/InfinityScrollTrigger.h"
#include "ui/widgets/PaginationParentUI.h"
#include "ui/widgets/RollingScrollTrigger.h"
#include "ui/widgets/UnitLoopScrollUI.h"
#include "ui/widgets/UnitPaginationUI.h"
#include "ui/widgets/scroll/LoopScrollRect.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

namespace {
struct CarouselTest : ShownTest {
    // Which entry fills the window.
    static int Seen(SceneObject& root) { return root.GetBelow<LoopScrollRect>()->GetFirstItemIndex(); }
    static std::vector<bool> Marks(const Ref<PaginationParentUI>& row) {
        std::vector<bool> lit;
        for (auto& mark : row->paginations()) lit.push_back(mark->object().GetBelow<Toggle>()->isOn());
        return lit;
    }
};
}  // namespace

TEST_F(CarouselTest, TurnsByItselfUntilItIsDragged) {
    SceneObject& root = Show(R"(<Canvas><Carousel size="200 100"/>
        <UnitLoopScrollItem name="page" active="false" size="200 100"/></Canvas>)");
    auto carousel = root.GetBelow<UnitLoopScrollUI>();
    auto list = root.GetBelow<UnitScrollRectUI>();
    std::vector<int> changing, changed;
    carousel->onChangingItem.Add([&](int index) { changing.push_back(index); });
    carousel->onChangeItem.Add([&](int index) { changed.push_back(index); });

    EXPECT_TRUE(carousel->Apply(3).empty() || !carousel->Apply(3)[0]) << "nothing to make them of";
    list->SetItemTemplate(root.FindBelow("page"));
    changing = changed = {};
    EXPECT_EQ(carousel->Apply(3).size(), 3u);
    EXPECT_EQ(changing, std::vector{0});
    Seconds(8.5f);
    EXPECT_EQ(changing, (std::vector{0, 1, 2, 0, 1})) << "every two seconds, and round again";
    EXPECT_EQ(changed, changing);
    EXPECT_EQ(Seen(root), 1);

    Vec2 middle = MiddleOf(carousel->object());
    Press(middle);
    for (int i = 0; i < 240; ++i) Touches::Move(middle - Vec2(20 + i % 2, 0)), Frames(1);
    EXPECT_EQ(changing.size(), 5u);
    Touches::Release();
    Seconds(1.9f);
    EXPECT_EQ(changing.size(), 5u);
    Seconds(0.2f);
    EXPECT_EQ(changing.size(), 6u);

    EXPECT_EQ(carousel->Apply(1, false, false).size(), 1u);
    Seconds(3);
    Drag(middle, middle - Vec2(150, 0));
    Seconds(1);
    EXPECT_EQ(Seen(root), 0) << "a single page stays";
    EXPECT_EQ(changing.size(), 6u);
    EXPECT_TRUE(carousel->Apply(0).empty());
}

TEST_F(CarouselTest, AClickCountsForThePageThatItWentDownOn) {
    SceneObject& root = Show(R"(<Canvas><Carousel size="200 100"/>
        <UnitLoopScrollItem name="page" active="false" size="200 100">
          <Button anchor="stretch"><Graphic anchor="stretch"/></Button></UnitLoopScrollItem></Canvas>)");
    auto carousel = root.GetBelow<UnitLoopScrollUI>();
    root.GetBelow<UnitScrollRectUI>()->SetItemTemplate(root.FindBelow("page"));
    std::vector<int> clicked;
    auto items = carousel->Apply(3);
    for (int i = 0; i < 3; ++i)
        items[size_t(i)]->object().GetBelow<Button>()->onClick.Add([&, i] { clicked.push_back(i); });

    Seconds(2.05f);  // it has just begun to turn
    Press(MiddleOf(carousel->object()) - Vec2(60, 0));
    Seconds(1);
    Touches::Release();
    EXPECT_EQ(clicked, std::vector{0});
    Seconds(0.5f);
    EXPECT_EQ(Seen(root), 1) << "then the page goes on its way";
}

TEST_F(CarouselTest, MarksFollowThePages) {
    SceneObject& root = Show(R"(<Canvas><UnitLoopScrollUI size="200 100" isAnimation="false">
        <add class="RollingScrollTrigger" paginationParentUI="widgets/PageMarks"/>
        <LoopScrollRect horizontal="true" vertical="false" anchor="stretch"><add class="PageSnap"/>
          <RowGroup field="content" left="0" height="100"><add class="SizeFitter" height="false"/>
            <UnitLoopScrollItem size="200 100"/><UnitLoopScrollItem size="200 100"/>
            <UnitLoopScrollItem size="200 100"/><UnitLoopScrollItem size="200 100"/></RowGroup></LoopScrollRect>
        <Node name="pivot" field="paginationPivot"/></UnitLoopScrollUI></Canvas>)");
    auto pages = root.GetBelow<RollingScrollTrigger>();
    auto items = root.GetAllBelow<UnitLoopScrollItem>();
    auto fill = [&](size_t count) {
        pages->ClearPage();
        pages->Init_Add(int(count));
        for (size_t i = 0; i <= count; ++i) pages->Add(int(i), items[i % 4]);
        pages->Init();
        pages->Apply();
    };
    fill(4);
    auto marks = root.GetBelow<PaginationParentUI>();
    EXPECT_EQ(Marks(marks), (std::vector{true, false, false, false}));
    root.GetBelow<PageSnap>()->GoToPage(2);
    Seconds(0.5f);
    EXPECT_EQ(Marks(marks), (std::vector{false, false, true, false}));
    EXPECT_EQ(pages->currIndex(), 2);
    fill(4);
    EXPECT_EQ(root.GetAllBelow<PaginationParentUI>().size(), 1u);
    EXPECT_EQ(Marks(root.GetBelow<PaginationParentUI>()), (std::vector{true, false, false, false}));
    EXPECT_EQ(Seen(root), 0);
}

TEST_F(CarouselTest, AScreenAddsAndFindsItems) {
    SceneObject& root = Show(R"(<Canvas><InfinityScrollTrigger isAnimation="false" size="100 200">
        <LoopScrollRect anchor="stretch"><add class="PageSnap"/>
          <ColumnGroup field="content" anchor="top" width="100"><add class="SizeFitter" width="false"/></ColumnGroup>
        </LoopScrollRect></InfinityScrollTrigger></Canvas>)");
    auto list = root.GetBelow<InfinityScrollTrigger>();
    std::vector<int> first;
    list->onChangeItem = [&](int index) { first.push_back(index); };
    Frames(1);
    for (int i = 0; i < 5; ++i) {
        SceneObject& item = Stage::Create("item");
        item.Add<LayoutRect>()->SetSize({100, 100});
        item.Add<UnitLoopScrollItem>()->Apply(i);
        list->Add(&item);
    }
    EXPECT_EQ(list->count(), 5);
    EXPECT_EQ(list->viewItemCount(), 2);
    list->ChangeIndex(3);
    EXPECT_EQ(Seen(root), 3);
    list->NextScreen();
    Seconds(0.5f);
    EXPECT_EQ(first, std::vector{4});
    list->NextScreen();
    Seconds(0.5f);
    EXPECT_EQ(first, (std::vector{4, 0}));
    list->ResetPage(true);
    EXPECT_EQ(Seen(root), 0);
}
