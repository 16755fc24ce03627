#include "foundation/tables/StringTBL.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "texts/UIString.h"
#include "ui/widgets/UnitPoolUI.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/UnitStringUI.h"

namespace {
struct UnitListTest : ShownTest {
    SceneObject& root = Show(R"(<Canvas><UnitScrollRectUI size="100 100">
        <ScrollRect field="scrollRectObject" anchor="stretch">
            <ColumnGroup field="content" anchor="stretch-top"><add class="SizeFitter" width="false"/></ColumnGroup>
        </ScrollRect>
        <Panel field="itemTemplate" name="row" active="false" size="100 40"/></UnitScrollRectUI></Canvas>)");
    Ref<UnitScrollRectUI> list = root.GetBelow<UnitScrollRectUI>();

    size_t free() const { return list->object().Find("_GoPool_")->childCount(); }
};
}  // namespace

TEST_F(UnitListTest, RowsComeFromThePoolAndGoBack) {
    Frames(1);
    EXPECT_EQ(free(), 10u);
    std::vector<Ref<SceneObject>> rows;
    for (int i = 0; i < 11; ++i) rows.push_back(list->AddItem());
    EXPECT_EQ(free(), 4u) << "grown by five";
    EXPECT_EQ(list->count(), 11);
    EXPECT_EQ(list->FindItem<Panel>(10), rows[10]->Get<Panel>());
    EXPECT_FALSE(list->FindItem(11));

    list->RemoveItem(rows[3]->Get<Panel>());
    EXPECT_EQ(list->count(), 10);
    EXPECT_EQ(list->FindItem(3), rows[4]);
    for (int i = 0; i < 4; ++i) list->AddItem();
    EXPECT_EQ(list->AddItem(), rows[3]) << "whoever came back first goes first";

    list->RemoveAll();
    EXPECT_EQ(list->count(), 0);
    EXPECT_EQ(free(), 15u);
}

TEST_F(UnitListTest, WhatIsNotThePoolsIsNeverLent) {
    SceneObject& stranger = Stage::Create("stranger", &list->content()->object());
    auto row = list->AddItem();
    list->RemoveAll();
    list->RemoveAll();
    std::vector<Ref<SceneObject>> lent;
    for (int i = 0; i < 12; ++i) lent.push_back(list->AddItem());
    EXPECT_EQ(std::ranges::count(lent, Ref<SceneObject>(&stranger)), 0);
    EXPECT_EQ(std::ranges::count(lent, row), 1) << "it came back once";
}

TEST_F(UnitListTest, GoesBackToItsStart) {
    for (int i = 0; i < 10; ++i) list->AddItem()->SetActive(true);
    Frames(1);
    list->scrollRect()->ScrollToBottom();
    EXPECT_EQ(list->content()->Position().y, 300);
    list->ResetPosition();
    EXPECT_EQ(list->content()->Position().y, 0);
}

TEST_F(UnitListTest, TextsAreKeptByTheirIds) {
    StringTBL::Inst().Initialize();
    auto strings =
        Show(R"(<UnitStringUI mStrings="999901, 999901"><Text field="mStrings.0.txtStrings"/></UnitStringUI>)")
            .Get<UnitStringUI>();
    auto text = strings->object().GetBelow<Text>();
    UnitStringUI::Set(strings, 0, Texts::soManyNews, 5);
    EXPECT_EQ(text->GetText(), "5 new");
    UnitStringUI::Set(strings, 0, "{0} of {1}", 1, 2);
    EXPECT_EQ(text->GetText(), "1 of 2");
    UnitStringUI::Set(strings, 0, 77);
    strings->Apply();
    EXPECT_EQ(text->GetText(), "77") << "an id without a text";
    for (int index : {-1, 1, 2}) UnitStringUI::Set(strings, index, Texts::soManyNews);
    UnitStringUI::Set(nullptr, 0, Texts::soManyNews);
    EXPECT_EQ(text->GetText(), "77");
    StringTBL::Inst().Destroy();
}
