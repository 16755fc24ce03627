/*
 * Checks a price button, a row of tabs split into pages, and the short names of match plays. The
 * button and tab tests read the texts that the scene really shows, and the last test calls plain
 * functions. The fixture loads the string table before each test and destroys it afterwards.
 */
#include "foundation/tables/StringTBL.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/PlayResultTexts.h"
#include "ui/widgets/UnitButton.h"
#include "ui/widgets/UnitTabListExUI.h"

namespace {
struct SmallWidgetsTest : ShownTest {
    SmallWidgetsTest() { StringTBL::Inst().Initialize(); }
    ~SmallWidgetsTest() override { StringTBL::Inst().Destroy(); }
};
}  // namespace

TEST_F(SmallWidgetsTest, AButtonTellsItsPrice) {
    SceneObject& root = Show("<Canvas><PriceButton/></Canvas>");
    auto button = root.GetBelow<UnitButton>();
    int clicks = 0;
    button->Init();
    // Initialising twice must not register the click twice: one tap further down counts exactly
    // one.
    button->Init();
    button->Apply(
        "Buy", MoneyType::Gold, 1234567, [&] { ++clicks; }, UIEffectSound::Ok);
    Frames(1);
    std::vector<std::string> texts;
    for (auto& text : root.GetAllBelow<Text>()) texts.push_back(text->GetText());
    EXPECT_EQ(texts, (std::vector<std::string>{"Buy", "1,234,567"}));
    EXPECT_TRUE(root.FindBelow("go_MoneyGroup")->GetBelow<Image>()->GetSprite());
    Tap(button->object());
    EXPECT_EQ(clicks, 1);
    button->SetEnable(false);
    Tap(button->object());
    EXPECT_EQ(clicks, 1);
    // This Apply has no price, so the money group is hidden. It also replaces the old click
    // handler: 1 + 10 = 11, where keeping both would give 12.
    button->Apply(
        "Take", [&] { clicks += 10; }, UIEffectSound::Ok);
    button->SetEnable(true);
    Tap(button->object());
    EXPECT_EQ(clicks, 11);
    EXPECT_FALSE(root.FindBelow("go_MoneyGroup")->Active());
}

TEST_F(SmallWidgetsTest, MoreTabsThanRoomComeInPages) {
    SceneObject& root =
        Show("<Canvas><UnitTabListExUI displayCount=\"2\" tabUITemplate=\"In_Common/MainTabUI\"/></Canvas>");
    auto tabs = root.GetBelow<UnitTabListExUI>();
    std::vector<UnitTabUI::SetInfo> records(5);
    for (int i = 0; i < 5; ++i) records[size_t(i)].title = std::to_string(i);
    std::string ends;
    std::vector<int> selected;
    tabs->onEndPage = [&](bool first, bool last) { ends += first ? "first " : last ? "last " : "- "; };
    tabs->onSelect = [&](int slot) { selected.push_back(slot); };
    // Lists the titles of the active tabs, with a star after each one whose toggle is on.
    auto shown = [&] {
        std::string names;
        for (auto& tab : root.GetAllBelow<UnitTabUI>())
            if (tab->isActive())
                names +=
                    tab->object().GetBelow<Text>()->GetText() + (tab->object().GetBelow<Toggle>()->isOn() ? "* " : " ");
        return names;
    };
    // Starts on page 0 with slot 1 selected. Five records at two a page make the pages 0 1, 2 3
    // and 4.
    tabs->SetData(records, 0, 1);
    EXPECT_EQ(shown(), "0 1* ");
    tabs->SetNextPage();
    // The selection belongs to the slot, not to the record, so it passes from 1 to 3. onSelect
    // stays silent until Select is called.
    EXPECT_EQ(shown(), "2 3* ");
    tabs->Select(0);
    EXPECT_EQ(selected, std::vector{0});
    tabs->SetNextPage();
    EXPECT_EQ(shown(), "4 ");
    tabs->SetNextPage();
    tabs->SetPrevPage();
    // One entry for SetData and one for each page call. The third step forward stays on the last
    // page and reports it again; the step back lands on the middle one.
    EXPECT_EQ(ends, "first - last last - ");
    // Later pages reuse the same two tab objects.
    EXPECT_EQ(root.GetAllBelow<UnitTabUI>().size(), 2u);
    EXPECT_THROW(tabs->Apply(), Error);
}

TEST_F(SmallWidgetsTest, PlaysHaveNames) {
    using namespace Unit::Utility;
    using enum Match::GameSituationType;
    EXPECT_EQ(GetResultShortString(SF), "SF");
    EXPECT_EQ(GetResultShortString(CHANGE_IN), "-");
    struct {
        Match::GameSituationType play;
        int extra;
        const char* name;
    } cases[] = {{SF, 1, "Sacrifice fly (1 RBI)"},
                 {HIT, 0, "H "},
                 {HR, 4, "Grand slam"},
                 {HR, 0, "HR"},
                 {SO, 2, "SO"},
                 {GDP, 1, "Double play"},
                 {CHANGE_OUT, 0, "Taken out"},
                 {WILD_PITCH, 1, "-"}};
    for (auto& [play, extra, name] : cases) EXPECT_EQ(GetResultFromSituationType(play, extra), name);
}
