#include "ui/MainUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Screen.h"
#include "tests/runtime/asset/TempFolder.h"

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
    auto first = MainUI::ActiveUI<Board>(UI::FriendBoxUI, board, 920, false);
    ASSERT_TRUE(first);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::FriendBoxUI));
    EXPECT_EQ(MainUI::ActiveUI<Board>(UI::FriendBoxUI, board, 920), first);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::FriendBoxUI));
    EXPECT_EQ(first->inits, 1);

    EXPECT_FALSE(MainUI::ActiveUI<OtherBox>(UI::FriendBoxUI)) << "the slot holds something else";
    EXPECT_FALSE(MainUI::ActiveUI<Board>(UI::ShopBoxUI, missing, 920));
    EXPECT_FALSE(MainUI::ActiveUI<Board>(UI::ShopBoxUI)) << "it was never made";

    MainUI::RemoveUI(UI::FriendBoxUI);
    EXPECT_FALSE(first);
}

TEST_F(MainUITest, DeeperLayersLieAboveWhateverCameFirst) {
    auto high = MainUI::ActiveUI<Board>(UI::OptionBoxUI, board, 950);
    auto low = MainUI::ActiveUI<Board>(UI::FriendBoxUI, board, 920);
    auto beside = MainUI::ActiveUI<Board>(UI::LineupBoxUI, board, 920);
    auto onTop = [] { return Screen::At({640, 360})->parent()->Get<Board>(); };
    EXPECT_EQ(onTop(), high);
    EXPECT_EQ(low->object().parent()->name, "Depth0920");
    MainUI::InactiveUI(UI::OptionBoxUI);
    EXPECT_EQ(onTop(), beside);
    MainUI::ActiveUI<Board>(UI::FriendBoxUI, board, 920);
    EXPECT_EQ(onTop(), low) << "what is opened again comes to the front";
}

TEST_F(MainUITest, TheBackKeyClosesOneScreenAtATime) {
    auto behind = MainUI::ActiveUI<Board>(UI::FriendBoxUI, board, 920);
    auto first = MainUI::ActiveUI<Board>(UI::OptionBoxUI, board, 950);
    auto deaf = MainUI::ActiveUI<Board>(UI::MessageBox, board, 1000);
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
    auto goes = MainUI::ActiveUI<Board>(UI::FriendBoxUI, board, 920);
    auto stays = MainUI::ActiveUI<Board>(UI::MessageBox, board, 1000, false, true);
    auto excepted = MainUI::ActiveUI<Board>(UI::LoginScene, board, 1);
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
