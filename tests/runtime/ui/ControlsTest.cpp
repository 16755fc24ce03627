#include <gmock/gmock.h>

#include "runtime/ui/Canvas.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Theme.h"
#include "tests/runtime/ui/Shown.h"

using ControlsTest = ShownTest;

TEST_F(ControlsTest, OfTheTabsOneIsOn) {
    auto& canvas = Show(R"(<Canvas><TabBar>
        <TabButton name="a" on="true"/><TabButton name="b"/><TabButton name="c"/></TabBar>
        <ToggleSwitch name="alone" on="true" top="0"/></Canvas>)");
    Frames(1);
    auto toggle = [&](const char* name) { return canvas.FindBelow(name)->Get<Toggle>(); };
    std::vector<std::string> changes;
    for (auto name : {"a", "b"})
        toggle(name)->onChange.Add([&, name](bool on) { changes.push_back(name + std::string(on ? " on" : " off")); });
    Tap(toggle("b")->object());
    Tap(toggle("b")->object());
    EXPECT_THAT(changes, testing::ElementsAre("a off", "b on"));
    EXPECT_EQ(toggle("a")->label->GetColor(), Theme::FindColor("mist"));
    EXPECT_EQ(toggle("b")->label->GetColor(), Theme::FindColor("chalk"));
    EXPECT_TRUE(toggle("alone")->isOn());
}

TEST_F(ControlsTest, ALockedButtonPalesAndComesBack) {
    auto& canvas = Show(R"(<Canvas><CanvasGroup name="group" anchor="stretch">
        <MainButton name="ok" label.text="Ok"/></CanvasGroup></Canvas>)");
    Frames(1);
    auto button = canvas.FindBelow("ok")->Get<Button>();
    int clicks = 0;
    button->onClick.Add([&] { ++clicks; });
    Color ink = button->label->GetColor();
    canvas.FindBelow("group")->Get<CanvasGroup>()->interactable = false;
    Frames(1);
    EXPECT_EQ(button->label->GetColor(), Theme::FindColor("faint"));
    Tap(button->object());
    EXPECT_EQ(clicks, 0);
    canvas.FindBelow("group")->Get<CanvasGroup>()->interactable = true;
    Frames(1);
    EXPECT_EQ(button->label->GetColor(), ink);
    Tap(button->object());
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, TheTabKeyReachesWhatAFingerReaches) {
    auto& canvas = Show(R"(<Canvas>
        <MainButton name="covered"/><MainButton name="first" left="0"/><MainButton name="locked" interactable="false" top="0"/>
        <Panel size="300 200"><Input name="second"/></Panel></Canvas>)");
    Frames(1);
    std::vector<std::string> reached;
    for (int i = 0; i < 3; ++i) Touches::Key("Tab"), reached.push_back(Touches::Selected()->name);
    Touches::Key("Tab", false, true);
    reached.push_back(Touches::Selected()->name);
    EXPECT_THAT(reached, testing::ElementsAre("first", "second", "first", "second"));
    int clicks = 0;
    canvas.FindBelow("first")->Get<Button>()->onClick.Add([&] { ++clicks; });
    Touches::Key("Tab");
    Touches::Key("Return");
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, ATextGivesWayInARowThatIsTooShort) {
    auto& canvas = Show(R"(<Canvas><RowGroup size="200 30" spacing="10"><Node size="50 20"/>
        <Text name="long" text="A name that is much longer than its row" fit="Dots"/><Node name="last" size="40 20"/>
        </RowGroup></Canvas>)");
    EXPECT_NEAR(canvas.FindBelow("long")->rect()->MeasuredSize().x, 90, 0.1f);
    EXPECT_NEAR(canvas.FindBelow("last")->rect()->WorldBox().max.x, 740, 0.1f);
}

TEST_F(ControlsTest, TheScrollBarShowsAndMovesWhatIsSeen) {
    auto& canvas =
        Show(R"(<Canvas><ScrollView name="view" size="200 300"><Node size="200 600"/></ScrollView></Canvas>)");
    Frames(1);
    auto scroll = canvas.FindBelow("view")->Get<ScrollRect>();
    Box box = canvas.FindBelow("ScrollBar")->rect()->WorldBox();
    Vec2 top{box.center().x, box.max.y - 10};
    Drag(top, top - Vec2(0, 400));
    EXPECT_NEAR(scroll->NormalizedPosition().y, 0, 0.01f);
    Tap(top);
    EXPECT_NEAR(scroll->NormalizedPosition().y, 1, 0.01f);
    DestroyObject(canvas.FindBelow("Content")->Find("Node"));
    Frames(2);
    EXPECT_EQ(canvas.FindBelow("ScrollBar")->GetBelow<Panel>()->object().Active(), false);
}
