/*
 * Builds each small control from a few lines of markup, works it through touches or direct calls,
 * and reads what it shows. Parts are tied to their control through the field attributes, so a test
 * may reach them by type below the root. Several tests look at colors, which the skin fixture
 * makes known.
 */
#include "foundation/tables/AssetBundleLoadTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "tests/ui/style/Skin.h"
#include "texts/AppStringTBL.h"
#include "ui/controls/BarGraph.h"
#include "ui/controls/ButtonEx.h"
#include "ui/controls/CountControllerUI.h"
#include "ui/controls/DropdownEx.h"
#include "ui/controls/PageButtonUI.h"
#include "ui/controls/PageTrigger.h"
#include "ui/controls/ToggleEx.h"
#include "ui/widgets/UnitScrollArrowUI.h"

namespace {
using SmallControlsTest = SkinTest;

// Keeps a note of which Apply was called last, so that a test can tell a page opened with data
// from one opened without.
class SmallControlsTestPage : public PageUnit {
public:
    struct Name : Datas {
        std::string name;
    };
    void Apply() override { shown = "nothing"; }
    // The cast is unchecked, so ChangePage must be given a Name for this page.
    void Apply(const Datas& datas) override { shown = static_cast<const Name&>(datas).name; }
    std::string shown;

    FIELDS(PageUnit)
};
COMPONENT(SmallControlsTestPage)
}  // namespace

TEST_F(SmallControlsTest, AHeldButtonIsNotClicked) {
    auto button =
        Show(R"(<Canvas><ButtonEx size="100 40"><Graphic anchor="stretch"/></ButtonEx></Canvas>)").GetBelow<ButtonEx>();
    int clicks = 0, holds = 0;
    button->onClick.Add([&] { ++clicks; });
    button->onLongPress.Add([&] { ++holds; });
    Frames(1);
    struct {
        float held;
        int clicks, holds;
    } cases[] = {{0.5f, 1, 0}, {1.2f, 1, 1}, {0.9f, 2, 1}};
    // The counters run on from case to case. 0.5 s gives a click, 1.2 s a hold without a click,
    // 0.9 s the second click.
    for (auto& [held, clicksAfter, holdsAfter] : cases) {
        Press(MiddleOf(button->object()));
        Seconds(held);
        Touches::Release();
        // The wait after the release would bring out a hold that fires late.
        Seconds(1.5f);
        EXPECT_EQ(clicks, clicksAfter) << held;
        EXPECT_EQ(holds, holdsAfter) << held;
    }
    Press(MiddleOf(button->object()));
    Touches::Move({1, 1});
    Seconds(1.5f);
    Touches::Release();
    // Two clicks and one hold from the cases above, and nothing new.
    EXPECT_EQ(clicks + holds, 3) << "the finger went away";
}

TEST_F(SmallControlsTest, AToggleShowsWhatBelongsToIt) {
    auto& root = Show(R"(<Node><ToggleEx on="true">
        <Text field="mTextColor"><add class="ColorSetter" mList="Custom0 1, Custom1 2"/></Text>
        <Node field="mObject" name="mark"/></ToggleEx></Node>)");
    auto toggle = root.GetBelow<ToggleEx>();
    auto shows = [&] { return std::pair(root.GetBelow<Text>()->GetColor(), root.FindBelow("mark")->Active()); };
    Frames(1);
    // The toggle is on in the markup, but color and mark still show the off state until SetOn is
    // called.
    EXPECT_EQ(shows(), std::pair(red, false)) << "until its screen says that it is on";
    toggle->SetOn(true);
    EXPECT_EQ(shows(), std::pair(green, true));
    // Goes through the base type, and the parts of ToggleEx must follow all the same.
    Ref<Toggle>(toggle)->SetOn(false);
    EXPECT_EQ(shows(), std::pair(red, false));
}

TEST_F(SmallControlsTest, ANumberRunsFasterTheLongerItIsHeld) {
    auto counter = Show(R"(<CountControllerUI maxCount="40"><UILabel field="text_Count"/></CountControllerUI>)")
                       .Get<CountControllerUI>();
    std::vector<int> seen;
    counter->Apply([&] { seen.push_back(counter->Count); });
    auto text = [&] { return counter->object().GetBelow<Text>()->GetText(); };
    EXPECT_EQ(text(), "1");
    Frames(1);
    counter->OnTouchLeft();
    // The count does not go below 1.
    EXPECT_EQ(counter->Count, 1);
    counter->OnTouchUp();
    counter->OnTouchRight();
    // The first step comes with the touch itself, before any frame has passed.
    EXPECT_EQ(counter->Count, 2);
    seen.clear();
    Seconds(1);
    counter->OnTouchUp();
    // One at a time from the twelfth step on, two when the hold is 2 long.
    ASSERT_GT(seen.size(), 22u);
    // The callback also runs on steps that leave the count alone: entry 10 is still 2. Then it
    // climbs by one up to 11 at entry 19, and by two to 13 and 15.
    EXPECT_EQ(std::vector(seen.begin() + 10, seen.begin() + 22), (std::vector{2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 15}));
    // The count stops at maxCount, however long the hold goes on.
    EXPECT_EQ(counter->Count, 40);
    EXPECT_EQ(text(), "40");
}

TEST_F(SmallControlsTest, APageIsShownWithItsData) {
    auto& root = Show(R"(<Node><add class="PageTrigger"/><SmallControlsTestPage field="pages.0"/>
        <SmallControlsTestPage field="pages.1"/><SmallControlsTestPage field="pages.2"/></Node>)");
    auto trigger = root.Get<PageTrigger>();
    SmallControlsTestPage::Name data;
    data.name = "coach";
    trigger->ChangePage(2, data);
    auto active = [&] { return std::vector{root.child(0).Active(), root.child(1).Active(), root.child(2).Active()}; };
    EXPECT_EQ(active(), (std::vector{false, false, true}));
    EXPECT_EQ(root.child(2).Get<SmallControlsTestPage>()->shown, "coach");
    // Without data the page gets the plain Apply, even though the trigger was given data before.
    trigger->ChangePage(0);
    EXPECT_EQ(root.child(0).Get<SmallControlsTestPage>()->shown, "nothing");
    // An index past the last page hides all of them and leaves no current page.
    trigger->ChangePage(7);
    EXPECT_EQ(active(), (std::vector{false, false, false}));
    EXPECT_FALSE(trigger->currPageUnit());
}

TEST_F(SmallControlsTest, APageButtonKeepsOneListener) {
    auto& root =
        Show(R"(<PageButtonUI><Button field="button"><Text/></Button><Panel field="image_Line"/></PageButtonUI>)");
    int first = 0, second = 0;
    root.Get<PageButtonUI>()->Apply(
        Texts::ok, [&] { ++first; }, true);
    root.Get<PageButtonUI>()->Apply(
        Texts::ok, [&] { ++second; }, false);
    root.GetBelow<Button>()->Click();
    // The second Apply replaces the listener of the first, so one click reaches only the new one.
    EXPECT_EQ(first, 0);
    EXPECT_EQ(second, 1);
}

TEST_F(SmallControlsTest, ABarChangesColorWithItsParts) {
    auto& root = Show(R"(<BarGraph><Slider field="slider">
        <Panel field="fillRect"><add class="ColorSetter" mList="Custom1 1"/></Panel></Slider>
        <Text field="text_Value"><add class="ColorSetter" mList="Custom1 2"/></Text></BarGraph>)");
    auto bar = root.Get<BarGraph>();
    bar->SetValue(0, 100, 42.4f, true);
    // One state reaches every part, but each looks it up in its own list: color 1 for the fill,
    // color 2 for the text.
    bar->SetColor(ColorSetter::State::Custom1);
    // The text shows 42.4 as a whole number.
    EXPECT_EQ(root.GetBelow<Text>()->GetText(), "42");
    EXPECT_EQ(root.GetBelow<Text>()->GetColor(), green);
    EXPECT_EQ(root.GetBelow<Panel>()->GetColor(), red);
}

TEST_F(SmallControlsTest, ADropdownLocksAnOption) {
    AssetBundleLoadTBL::Inst().LoadText("1048,In_Common,DropdownContent\n");
    auto dropdown =
        Show(R"(<Canvas><DropdownEx size="200 46" texts="Hits, Runs, Errors"/></Canvas>)").GetBelow<DropdownEx>();
    // Index 1 is locked. Index 0 is in the list too, yet the first option can still be used, as
    // the checks below show.
    dropdown->lockIndices = {1, 0};
    Frames(1);
    EXPECT_EQ(dropdown->captionText->GetText(), "Hits");
    Tap(dropdown->object());
    Frames(1);
    ASSERT_TRUE(dropdown->isOpen());
    EXPECT_TRUE(dropdown->items()[0]->isInteractable());
    // A tap on the locked option changes nothing and leaves the list open for the next tap.
    Tap(dropdown->items()[1]->object());
    EXPECT_EQ(dropdown->Value(), 0);
    Tap(dropdown->items()[2]->object());
    EXPECT_EQ(dropdown->captionText->GetText(), "Errors");
    EXPECT_FALSE(dropdown->isOpen());
    dropdown->OnKey("Up", false, false);
    EXPECT_EQ(dropdown->Value(), 0) << "past the locked one";
    AssetBundleLoadTBL::Inst().Destroy();
}

TEST_F(SmallControlsTest, ArrowsTellThatAListGoesOn) {
    auto& root = Show(R"(<Canvas><Node size="100 100"><add class="UnitScrollArrowUI"/>
        <ScrollRect field="targetScroll" anchor="stretch"><Node field="content" anchor="stretch-top" height="200">
            <Node size="100 40"/><Node size="100 40"/></Node></ScrollRect>
        <Node field="moreMinObject" name="before"/><Node field="moreMaxObject" name="after"/></Node></Canvas>)");
    auto scroll = root.GetBelow<ScrollRect>();
    struct {
        float moved;
        // The content is 200 high in a view of 100, so moved is the distance scrolled from the
        // top. Each arrow appears only when more than about 20 is hidden on its side: 19 is too
        // little, 21 is enough.
        bool before, after;
    } cases[] = {{0, false, true}, {19, false, true}, {21, true, true}, {79, true, true}, {81, true, false}};
    for (auto& [moved, before, after] : cases) {
        // The normalized position is 1 at the top and 0 at the bottom, hence the reversal.
        scroll->SetNormalizedPosition({0, 1 - moved / 100});
        Frames(1);
        EXPECT_EQ(root.FindBelow("before")->Active(), before) << moved;
        EXPECT_EQ(root.FindBelow("after")->Active(), after) << moved;
    }
}
