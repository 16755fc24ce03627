/*
 * Shows a dropdown of three texts on a stage, drives it with taps, keys and direct calls, and
 * reads back its caption, its list and the changes it told. Make builds a new canvas for each
 * call, and the fixture gathers the told values in one list. The list has to be open, by a tap or
 * by Show, before its items can be tapped or measured.
 */
#include "runtime/ui/Dropdown.h"

#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct DropdownTest : ShownTest {
    Dropdown& Make(const std::string& attributes) {
        auto& canvas = Show(("<Canvas><Graphic name=\"behind\" anchor=\"stretch\"/><DropdownBox name=\"drop\" "
                             "texts=\"Joss, Pia, Crowd\" " +
                             attributes + "/></Canvas>")
                                .c_str());
        Frames(1);
        auto& dropdown = *canvas.FindBelow("drop")->Get<Dropdown>();
        // Added after the attributes were applied, so a starting value such as value="1" isn't
        // among the changes.
        dropdown.onChange.Add([this](int value) { changes.push_back(value); });
        return dropdown;
    }
    std::vector<int> changes;
};
}  // namespace

TEST_F(DropdownTest, AnItemIsChosenByTouch) {
    Dropdown& dropdown = Make("value=\"1\"");
    EXPECT_EQ(dropdown.captionText->GetText(), "Pia");
    Tap(dropdown.object());
    ASSERT_EQ(dropdown.items().size(), 3u);
    EXPECT_TRUE(dropdown.items()[1]->isOn());
    Tap(dropdown.items()[2]->object());
    EXPECT_FALSE(dropdown.isOpen());
    EXPECT_EQ(dropdown.captionText->GetText(), "Crowd");
    Tap(dropdown.object());
    // Choosing 2 again is no change: the list below still holds a single 2.
    Tap(dropdown.items()[2]->object());
    EXPECT_FALSE(dropdown.isOpen()) << "the one already chosen closes the list too";
    EXPECT_EQ(changes, std::vector<int>{2});
}

TEST_F(DropdownTest, ClosesByATouchOutsideTheBackKeyAndWhenHidden) {
    Dropdown& dropdown = Make("");
    dropdown.Show();
    Tap(Vec2(5, 5));
    EXPECT_FALSE(dropdown.isOpen());
    dropdown.Show();
    Touches::Key("Escape");
    EXPECT_FALSE(dropdown.isOpen());
    // The dropdown uses the key up, so whoever asks for Escape after it finds none.
    EXPECT_FALSE(Touches::wasKeyPressed("Escape"));
    dropdown.Show();
    dropdown.object().SetActive(false);
    EXPECT_FALSE(dropdown.isOpen());
    EXPECT_FALSE(Stage::Find("DropdownLayer"));
}

TEST_F(DropdownTest, OpensWhereThereIsRoom) {
    struct Case {
        const char* place;
        int options;
        bool above;
    };
    for (auto& [place, options, above] : {Case{R"(top="20")", 3, false}, Case{R"(bottom="20")", 3, true},
                                          Case{R"(top="20")", 60, false}, Case{R"(bottom="60")", 60, true}}) {
        Dropdown& dropdown = Make(place);
        dropdown.SetOptions(std::vector<std::string>(size_t(options), "one"));
        // The last option is the chosen one, so with 60 of them the list has to scroll to bring it
        // into view.
        dropdown.SetValue(options - 1);
        dropdown.Show();
        Frames(2);
        Box control = dropdown.object().rect()->WorldBox();
        Box chosen = dropdown.items().back()->object().rect()->WorldBox();
        // y grows upward: the list is above when even its chosen item's lower edge is past the
        // control's top.
        EXPECT_EQ(chosen.min.y > control.max.y, above) << place << " " << options;
        EXPECT_TRUE(chosen.min.y > 0 && chosen.max.y < 720) << "the chosen one is in view";
        Stage::Clear();
    }
}
