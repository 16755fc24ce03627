/*
 * Shows small canvases and works them with taps, drags, keys and a moving pointer, then checks
 * what the controls reported and how they look. Each test builds its own canvas with Show and lets
 * Frames pass where layout or colours need time to settle. Handlers added to the controls note
 * clicks and changes, often as one list or string, so that their order is checked too.
 */
#include <gmock/gmock.h>

#include "runtime/ui/Canvas.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/PressEvents.h"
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
    // The second tap hits a tab that is already on and must change nothing. The first turns the
    // old tab off before the new one comes on.
    Tap(toggle("b")->object());
    Tap(toggle("b")->object());
    EXPECT_THAT(changes, testing::ElementsAre("a off", "b on"));
    EXPECT_EQ(toggle("a")->label->GetColor(), Theme::FindColor("mist"));
    EXPECT_EQ(toggle("b")->label->GetColor(), Theme::FindColor("chalk"));
    // A switch outside the tab bar does not belong to its choice and keeps its state.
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
    // The lock is put on the group around the button, not on the button itself. The label takes
    // its new colour in the next frame.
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
    // The covered button lies under the panel and the locked one takes no input, so only two
    // remain and the third Tab comes round to the first of them again.
    for (int i = 0; i < 3; ++i) Touches::Key("Tab"), reached.push_back(Touches::Selected()->name);
    // The last argument holds Shift, which goes backwards.
    Touches::Key("Tab", false, true);
    reached.push_back(Touches::Selected()->name);
    EXPECT_THAT(reached, testing::ElementsAre("second", "first", "second", "first"));
    int clicks = 0;
    canvas.FindBelow("first")->Get<Button>()->onClick.Add([&] { ++clicks; });
    Touches::Key("Tab");
    // The input has been selected by the Tab before. Enter there presses the main button that can
    // be reached, passing over the covered and the locked one.
    Touches::Key("Return");
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, TheTabKeyBeginsWithAFieldAndEndsWithTheClosingCross) {
    Show(
        R"(<Canvas><CloseButton name="close" top="0"/><SecondButton name="other" left="0"/><Input name="name"/>
        <MainButton name="ok" bottom="0"/></Canvas>)");
    std::vector<std::string> reached;
    for (int i = 0; i < 4; ++i) Touches::Key("Tab"), reached.push_back(Touches::Selected()->name);
    // The round is other, name, ok, close. It is entered at the field instead of at its beginning,
    // so "other" comes only after the closing cross.
    EXPECT_THAT(reached, testing::ElementsAre("name", "ok", "close", "other"));
}

// A box lies over a screen; each has a main button.
TEST_F(ControlsTest, EnterPressesTheMainButtonOnTop) {
    auto& canvas = Show(R"(<Canvas><MainButton name="below" left="0"/><SecondButton name="open"/>
        <Node name="box" active="false" anchor="stretch"><Graphic anchor="stretch"/>
        <QuietButton name="cancel" left="0"/><Input name="entry" top="0"/><MainButton name="ok"/></Node></Canvas>)");
    std::string clicked;
    for (const char* name : {"below", "open", "cancel", "ok"})
        canvas.FindBelow(name)->Get<Button>()->onClick.Add([&, name] { clicked += name + std::string(" "); });
    // Nothing is selected yet and the box is still hidden, so this presses "below".
    Touches::Key("Return");
    Touches::Select(canvas.FindBelow("open"));
    // A selected button that is not a main one is pressed itself, ahead of the main button.
    Touches::Key("Return");
    canvas.FindBelow("box")->SetActive(true);
    // "open" is still selected but now lies under the box, so Enter goes to the box's own "ok".
    Touches::Key("Return");  // not again what lies below
    Touches::Select(canvas.FindBelow("entry"));
    // From a text field Enter also goes to the main button, while a selected "cancel" below keeps
    // it for itself.
    Touches::Key("Return");
    Touches::Select(canvas.FindBelow("cancel"));
    Touches::Key("Return");
    EXPECT_EQ(clicked, "below open ok ok cancel ");
}

TEST_F(ControlsTest, EnterLeadsOnWhereATouchAnywhereDoes) {
    auto& canvas = Show(R"(<Canvas><Button anchor="stretch"><Graphic anchor="stretch"/></Button>
        <CloseButton right="0" top="0"/></Canvas>)");
    int clicks = 0;
    canvas.GetBelow<Button>()->onClick.Add([&] { ++clicks; });
    // There is no main button here, so Enter presses the one that fills the screen and not the
    // closing cross.
    Touches::Key("Return");
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, OfSeveralMainButtonsEnterFirstShowsWhichOneItMeans) {
    auto& canvas = Show(R"(<Canvas><MainButton name="a" left="0"/><MainButton name="b" right="0"/></Canvas>)");
    std::string clicked;
    for (const char* name : {"a", "b"})
        canvas.FindBelow(name)->Get<Button>()->onClick.Add([&, name] { clicked += name; });
    // With two main buttons to choose from, the first Enter only marks one, and the second presses
    // it.
    Touches::Key("Return");
    EXPECT_EQ(clicked, "");
    Touches::Key("Return");
    EXPECT_EQ(clicked, "a");
}

TEST_F(ControlsTest, ListsTurnTheirPages) {
    auto& canvas = Show(R"(<Canvas><ScrollView name="small" left="0" size="100 100"><Node size="100 300"/></ScrollView>
        <ScrollView name="large" size="200 300"><Node size="200 1200"/></ScrollView></Canvas>)");
    Frames(1);
    auto top = [&](const char* name) {
        auto list = canvas.FindBelow(name)->Get<ScrollRect>();
        // The content moves up as the list is scrolled down, so y grows towards the end.
        return int(std::lround(list->content->Position().y));
    };
    auto after = [&](const char* key) {
        Touches::Key(key);
        return top("large");
    };
    const int start = top("large");
    // A page is nine tenths of the 300 seen, so a little of the old page stays in view. The end
    // lies at 1200 - 300 = 900, and one page up from there is 630.
    EXPECT_EQ(after("PageDown") - start, 270);
    EXPECT_EQ(after("End") - start, 900);
    EXPECT_EQ(after("PageUp") - start, 630);
    EXPECT_EQ(after("Home") - start, 0);
    const int smallStart = top("small");
    Touches::Move(MiddleOf(*canvas.FindBelow("small")));
    EXPECT_EQ(after("End"), start) << "the list below the pointer comes first";
    // The small list has 300 - 100 = 200 to scroll.
    EXPECT_EQ(top("small") - smallStart, 200);
}

TEST_F(ControlsTest, WhatExplainsItselfAnswersAMouseThatRestsThere) {
    auto& canvas = Show(R"(<Canvas><Graphic name="held" left="0" size="40 40"><add class="PressEvents"/></Graphic>
        <Graphic name="info" right="0" size="40 40"><add class="PressEvents" explains="true"/></Graphic></Canvas>)");
    // Counts the downs that have not been followed by an up, so 0 at the end means that each was
    // matched.
    int shown = 0;
    for (auto& one : canvas.GetAllBelow<PressEvents>())
        one->onDown.Add([&] { ++shown; }), one->onUp.Add([&] { --shown; });
    Touches::Move(MiddleOf(*canvas.FindBelow("held")));
    EXPECT_EQ(shown, 0);
    Tap(*canvas.FindBelow("info"));
    // After the tap the pointer still rests on the graphic, so its explanation stays until the
    // pointer leaves.
    EXPECT_EQ(shown, 1);
    Touches::Move({640, 10});
    EXPECT_EQ(shown, 0);
    Touches::Move(MiddleOf(*canvas.FindBelow("info")));
    // Hiding the object under the pointer must send the up as well, or the explanation would stay
    // open.
    canvas.FindBelow("info")->SetActive(false);
    EXPECT_EQ(shown, 0);
}

TEST_F(ControlsTest, ATextGivesWayInARowThatIsTooShort) {
    auto& canvas = Show(R"(<Canvas><RowGroup size="200 30" spacing="10"><Node size="50 20"/>
        <Text name="long" text="A name that is much longer than its row" fit="Dots"/><Node name="last" size="40 20"/>
        </RowGroup></Canvas>)");
    // The fixed nodes take 50 and 40 and the two gaps 10 each, which leaves 90 of the 200 for the
    // text.
    EXPECT_NEAR(canvas.FindBelow("long")->rect()->MeasuredSize().x, 90, 0.1f);
    // The row is centred on x = 640, so its right edge is at 740 and the last node ends there
    // without being pushed out.
    EXPECT_NEAR(canvas.FindBelow("last")->rect()->WorldBox().max.x, 740, 0.1f);
}

TEST_F(ControlsTest, TheScrollBarShowsAndMovesWhatIsSeen) {
    auto& canvas =
        Show(R"(<Canvas><ScrollView name="view" size="200 300"><Node size="200 600"/></ScrollView></Canvas>)");
    Frames(1);
    auto scroll = canvas.FindBelow("view")->Get<ScrollRect>();
    Box box = canvas.FindBelow("ScrollBar")->rect()->WorldBox();
    // Lies just inside the upper end of the bar, where its handle is while the list is at its top.
    Vec2 top{box.center().x, box.max.y - 10};
    // Drags farther than the bar is long, so the position must stop at 0, the bottom, and not run
    // past it.
    Drag(top, top - Vec2(0, 400));
    EXPECT_NEAR(scroll->NormalizedPosition().y, 0, 0.01f);
    // A tap on the bar away from the handle brings the list there, here back to 1, the top.
    Tap(top);
    EXPECT_NEAR(scroll->NormalizedPosition().y, 1, 0.01f);
    DestroyObject(canvas.FindBelow("Content")->Find("Node"));
    Frames(2);
    // With its content gone the list has nothing to scroll. The bar's object can still be found,
    // but the panel in it is switched off.
    EXPECT_EQ(canvas.FindBelow("ScrollBar")->GetBelow<Panel>()->object().Active(), false);
}
