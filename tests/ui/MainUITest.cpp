#include "ui/MainUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Screen.h"
#include "tests/runtime/asset/TempFolder.h"

OTHER_POPUPS(OptionBoxUI, FriendBoxUI, LineupBoxUI, ShopBoxUI, LoginScene)

namespace {
class Board : public UIBase {
public:
    int inits = 0;
    bool wantsBack = true;

    void Init() override { ++inits; }
    bool Shuts() override {
        if (wantsBack) SetActive(false);
        return wantsBack;
    }
    FIELDS(UIBase)
};
COMPONENT(Board)

class OtherBox : public UIBase {
    FIELDS(UIBase)
};
COMPONENT(OtherBox)

const UIResc board("Test", "Board"), plain("Test", "Plain"), missing("Test", "Missing");

struct MainUITest : testing::Test {
    TempFolder folder;

    MainUITest() {
        folder.Write("templates/Test/Board.xml", R"(<Board anchor="stretch"><Graphic anchor="stretch"/></Board>)");
        folder.Write("templates/Test/Plain.xml", R"(<Node/>)");
        folder.Write("templates/scenes/Next.xml", R"(<Node/>)");
        Assets::Mount(folder.path);
    }
    ~MainUITest() override { Stage::Clear(); }
};
}  // namespace

TEST_F(MainUITest, AScreenIsMadeOnceAndShownAgain) {
    auto first = MainUI::Open<Board>(UI::FriendBoxUI, board, false);
    ASSERT_TRUE(first);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::FriendBoxUI));
    EXPECT_EQ(MainUI::Open<Board>(UI::FriendBoxUI, board), first);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::FriendBoxUI));
    EXPECT_EQ(first->inits, 1);

    EXPECT_FALSE(MainUI::ActiveUI<OtherBox>(UI::FriendBoxUI)) << "the slot holds something else";
    EXPECT_FALSE(MainUI::Open<Board>(UI::ShopBoxUI, missing));
    EXPECT_FALSE(MainUI::ActiveUI<Board>(UI::ShopBoxUI)) << "it was never made";

    MainUI::RemoveUI(UI::FriendBoxUI);
    EXPECT_FALSE(first);
}

TEST_F(MainUITest, DeeperLayersLieAboveWhateverCameFirst) {
    auto high = MainUI::Open<Board>(UI::OptionBoxUI, board);
    auto low = MainUI::Open<Board>(UI::FriendBoxUI, board);
    auto beside = MainUI::Open<Board>(UI::LineupBoxUI, board);
    auto onTop = [] { return Screen::At({640, 360})->parent()->Get<Board>(); };
    EXPECT_EQ(onTop(), high);
    EXPECT_EQ(low->object().parent()->name, "Depth0920");
    MainUI::InactiveUI(UI::OptionBoxUI);
    EXPECT_EQ(onTop(), beside);
    MainUI::Open<Board>(UI::FriendBoxUI, board);
    EXPECT_EQ(onTop(), low) << "what is opened again comes to the front";
}

TEST_F(MainUITest, TheBackKeyClosesOneScreenAtATime) {
    auto behind = MainUI::Open<Board>(UI::FriendBoxUI, board);
    auto first = MainUI::Open<Board>(UI::OptionBoxUI, board);
    auto deaf = MainUI::Open<Board>(UI::MessageBox, board);
    deaf->wantsBack = false;
    EXPECT_TRUE(MainUI::Shuts());
    EXPECT_FALSE(first->isActive());
    EXPECT_TRUE(behind->isActive());
    EXPECT_TRUE(MainUI::Shuts());
    EXPECT_FALSE(behind->isActive());
    EXPECT_FALSE(MainUI::Shuts());
    EXPECT_TRUE(deaf->isActive());
}

TEST_F(MainUITest, OnlyStaticScreensOutliveTheirScene) {
    auto goes = MainUI::Open<Board>(UI::FriendBoxUI, board);
    auto stays = MainUI::Open<Board>(UI::MessageBox, board, false);
    auto excepted = MainUI::Open<Board>(UI::LoginScene, board);
    Stage::Load("Next");
    Stage::Frame(0.02);
    EXPECT_TRUE(goes) << "the interface itself stays";
    MainUI::CleanUIs("Board");
    EXPECT_TRUE(goes && excepted);
    MainUI::CleanUIs();
    EXPECT_FALSE(goes);
    EXPECT_TRUE(stays);
    MainUI::DestroyUIs();
    EXPECT_FALSE(stays);
}

TEST_F(MainUITest, ATemplateWithoutTheComponentLeavesNothingBehind) {
    auto& parent = Stage::Create("parent");
    EXPECT_FALSE(UIBase::MakeUI<Board>(&parent, plain));
    EXPECT_EQ(parent.childCount(), 0u);
    auto added = UIBase::MakeUI<Board>(&parent, plain, true, true);
    ASSERT_TRUE(added);
    EXPECT_EQ(added->inits, 1);
}

TEST_F(MainUITest, AScreenFindsItsPartsOrMakesThem) {
    auto& screen = Stage::Create("screen");
    auto manager = screen.Add<UIManager>();
    auto& own = Stage::Create("Board", &screen);
    own.SetActive(false);
    EXPECT_FALSE(manager->Active<Board>(0, board)) << "it has no slots yet";
    manager->NewBases(2);
    EXPECT_FALSE(manager->Active<Board>(1, board, {}, false, false));
    auto found = manager->Active<Board>(0, board);
    ASSERT_TRUE(found);
    EXPECT_EQ(&found->object(), &own);
    EXPECT_TRUE(own.Active());
    auto made = manager->Active<Board>(1, board, {}, false);
    ASSERT_TRUE(made);
    manager->SetActiveAll(false, made);
    EXPECT_FALSE(found->isActive());
    EXPECT_TRUE(made->isActive());
    manager->Clear();
    EXPECT_TRUE(made && !manager->At(1)) << "forgotten, not destroyed";
}
