#include "facts/lobby/MainMenuRanker.h"
#include "lobby/bottombar/MainBottomUI.h"
#include "lobby/guide/GuideAttachUI.h"
#include "lobby/profile/records/DiamondGaugeUI.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"

using LobbyWidgetsTest = ShownTest;

TEST(RankerTest, OfEqualsTheNewestAccountIsFirst) {
    MainMenu::RankerEx rankers;
    for (auto& [account, ranking] : {std::pair(10, 2), std::pair(5, 3), std::pair(20, 2), std::pair(7, 1)})
        rankers.Add(1, {.accountID = account, .ranking = ranking});
    rankers.Sort();
    std::vector<int> order;
    for (auto& ranker : *rankers.Get(1)) order.push_back(ranker.accountID);
    EXPECT_EQ(order, (std::vector{7, 20, 10, 5}));
    EXPECT_EQ(rankers.Get(1, 2)->accountID, 20);
    EXPECT_FALSE(rankers.Get(1, 9));
    EXPECT_FALSE(rankers.Get(0)) << "nobody filled that tab";
    for (bool isNew : {true, false}) {
        bool isCreate = !isNew;
        EXPECT_TRUE(rankers.Get(0, isCreate).empty());
        EXPECT_EQ(isCreate, isNew);
    }
}

TEST_F(LobbyWidgetsTest, AGaugeLightsABaseForEachQuarter) {
    auto& node = Show(R"(<Node size="500 100"><DiamondGauge/></Node>)");
    auto gauge = node.GetBelow<DiamondGaugeUI>();
    struct {
        float value;
        int bases;
        const char* told;
    } cases[] = {{0, 0, "0%"}, {0.74f, 2, "74%"}, {0.75f, 3, "75%"}, {1.3f, 4, "100%"}, {-1, 0, "0%"}};
    for (auto& [value, bases, told] : cases) {
        gauge->Apply(value, true);
        int lit = 0;
        for (auto& base : node.FindBelow("RowGroup")->children()) lit += base->child(1).Active();
        EXPECT_EQ(lit, bases) << value;
        EXPECT_EQ(node.GetBelow<Text>()->GetText(), told);
    }
}

TEST_F(LobbyWidgetsTest, ASignFindsItsPlace) {
    auto& node = Show(R"(<Canvas>
      <Node name="Menu" left="100" top="100" size="200 50"><Node name="Mail" right="0" size="50 50"/></Node>
      <GuideAttachUI path="Menu, Mail" offset="0 40" anchor="stretch"><Node name="Sign" field="ui" size="80 20"/></GuideAttachUI>
      <GuideAttachUI path="Menu, Friends" anchor="stretch"><Node name="Lost" field="ui" size="80 20"/></GuideAttachUI>
    </Canvas>)");
    auto placeOf = [&](const char* name) { return node.FindBelow(name)->rect()->WorldBox().center(); };
    Frames(2);
    EXPECT_GT(placeOf("Sign").y, 5000) << "out of sight at first";
    Seconds(0.5f);
    EXPECT_EQ(placeOf("Sign"), placeOf("Mail") + Vec2(0, 40));
    EXPECT_GT(placeOf("Lost").y, 5000);
}

TEST_F(LobbyWidgetsTest, ABottomBarServesOneScreenAfterAnother) {
    MainBottomUI::main = {};
    MainBottomUI::InActive();
    MainBottomUI::SetLeftBtnText("Back");

    auto& node = Show(R"(<Node size="1280 720"><BottomBar/></Node>)");
    MainBottomUI::main = node.GetBelow<MainBottomUI>();
    int lefts = 0, rights = 0;
    MainBottomUI::Active([&] { ++lefts; }, [&] { ++rights; });
    MainBottomUI::SetRightBtnText("Next");
    MainBottomUI::SetActiveLeftBtn(false);
    EXPECT_EQ(node.FindBelow("button_Right")->GetBelow<Text>()->GetText(), "Next");
    EXPECT_FALSE(node.FindBelow("button_Left")->Active());
    node.FindBelow("button_Right")->Get<Button>()->Click();
    EXPECT_EQ(lefts, 0);
    EXPECT_EQ(rights, 1);
    MainBottomUI::InActive();
    EXPECT_FALSE(MainBottomUI::main->isActive());
}
