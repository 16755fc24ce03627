/*
 * Types into a focused input field through the simulated keyboard and finger, and checks its text
 * and the events it tells. Make shows a field, runs a frame and gives it the focus, after which
 * Touches::Text and Keys reach it without naming it. Focus selects the text that is already there,
 * and several tests depend on that.
 */
#include "runtime/ui/InputField.h"

#include "runtime/device/Device.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"

namespace {
struct InputFieldTest : ShownTest {
    InputField& Make(const std::string& attributes) {
        auto& canvas = Show(("<Canvas><Input name=\"input\" " + attributes + "/></Canvas>").c_str());
        auto& input = *canvas.FindBelow("input")->Get<InputField>();
        Frames(1);
        input.Focus();
        return input;
    }
    // Control and shift hold for all the keys of one call; a change of modifiers needs a call of
    // its own.
    static void Keys(std::initializer_list<const char*> keys, bool control = false, bool shift = false) {
        for (auto key : keys) Touches::Key(key, control, shift);
    }
};
}  // namespace

TEST_F(InputFieldTest, WritesAndEdits) {
    InputField& input = Make("");
    std::vector<std::string> changes;
    input.onChange.Add([&](std::string text) { changes.push_back(text); });
    Touches::Text("Kim 민수");
    // Left steps over 수 and Backspace takes 민: one whole character, though it is several bytes of
    // UTF-8.
    Keys({"Left", "Backspace"});
    EXPECT_EQ(input.GetText(), "Kim 수");
    Keys({"Home", "Delete"});
    // Shift with Right selects "im", which the typed "a" then replaces in a single change.
    Keys({"Right", "Right"}, false, true);
    Touches::Text("a");
    EXPECT_EQ(input.GetText(), "a 수");
    EXPECT_EQ(changes, (std::vector<std::string>{"Kim 민수", "Kim 수", "im 수", "a 수"}));
    input.SetText("a 수");
    EXPECT_EQ(changes.size(), 4u) << "the same text is no change";
}

TEST_F(InputFieldTest, MovesAndRemovesByWords) {
    InputField& input = Make(R"(text="Cedar Hollow  Bears")");
    // End drops the selection made by Focus and puts the caret behind "Bears".
    Keys({"End"});
    Keys({"Backspace"}, true);
    EXPECT_EQ(input.GetText(), "Cedar Hollow  ");
    // Going left by a word passes both spaces and stops before "Hollow".
    Keys({"Left"}, true);
    Touches::Text("New ");
    EXPECT_EQ(input.GetText(), "Cedar New Hollow  ");
    Keys({"Left"}, true, true);
    Touches::Text("Old ");
    EXPECT_EQ(input.GetText(), "Cedar Old Hollow  ");
    // With control held, Home goes to the start, Right passes "Cedar", and Delete takes "Old" with
    // one of its spaces.
    Keys({"Home", "Right", "Delete"}, true);
    EXPECT_EQ(input.GetText(), "Cedar Hollow  ");
}

TEST_F(InputFieldTest, TakesOnlyWhatFits) {
    struct Case {
        const char *attributes, *typed, *kept;
    };
    for (auto& [attributes, typed, kept] : {
             Case{R"(kind="Number")", "a12-3.4", "1234"},
             Case{R"(kind="Name")", "<b>O'Neil\n2 \u2605호", "bO'Neil 2 호"},
             Case{R"(characterLimit="4")", "민수 Kim", "민수 K"},
             Case{R"(text="seven" characterLimit="6")", "ABCDEFGH", "ABCDEF"},  // in place of the selected text
         }) {
        InputField& input = Make(attributes);
        Touches::Text(typed);
        EXPECT_EQ(input.GetText(), kept) << attributes;
        Stage::Clear();
    }
}

TEST_F(InputFieldTest, CutsCopiesAndPastesButNoPasswords) {
    InputField& input = Make(R"(text="Meadowlarks")");
    Keys({"A", "X"}, true);
    EXPECT_EQ(input.GetText(), "");
    Keys({"V", "V"}, true);
    EXPECT_EQ(input.GetText(), "MeadowlarksMeadowlarks");
    // A known text on the clipboard shows below that neither C nor X wrote to it.
    Device::SetClipboard("kept");
    InputField& secret = Make(R"(text="hunter2" kind="Password")");
    Keys({"A", "C", "X"}, true);
    EXPECT_EQ(secret.GetText(), "hunter2");
    EXPECT_EQ(Device::Clipboard(), "kept");
    EXPECT_EQ(secret.object().GetBelow<Text>()->GetText(), "•••••••");
}

TEST_F(InputFieldTest, AFingerPlacesTheCaretAndSelects) {
    InputField& input = Make(R"(text="abcdef" width="300")");
    Vec2 middle = MiddleOf(input.object());
    // The tap drops the selection made by Focus and leaves the caret behind the last letter, so
    // "!" is added and replaces nothing.
    Tap(middle);
    Touches::Text("!");
    EXPECT_EQ(input.GetText(), "abcdef!");
    Box box = input.object().rect()->WorldBox();
    // From just inside the left edge to just inside the right one, which selects the whole text.
    Drag({box.min.x + 2, middle.y}, {box.max.x - 2, middle.y});
    Touches::Text("new");
    EXPECT_EQ(input.GetText(), "new");
}

TEST_F(InputFieldTest, EndsWithEnterEscapeOrATouchElsewhere) {
    InputField& input = Make("");
    std::vector<std::string> calls;
    input.onSubmit.Add([&](std::string text) { calls.push_back("submit " + text); });
    input.onEndEdit.Add([&](std::string text) { calls.push_back("end " + text); });
    Touches::Text("1");
    Keys({"Return"});
    input.Focus();
    Keys({"Escape"});
    EXPECT_TRUE(Touches::wasKeyPressed("Escape")) << "it closes the popup around the field too";
    input.Focus();
    Tap(Vec2(5, 5));
    EXPECT_FALSE(input.isFocused());
    // Enter tells the end before the submit; Escape and the touch elsewhere tell only the end.
    EXPECT_EQ(calls, (std::vector<std::string>{"end 1", "submit 1", "end 1", "end 1"}));
    Touches::Text("lost");
    EXPECT_EQ(input.GetText(), "1");
}

TEST_F(InputFieldTest, AnErrorStandsUntilTheTextChanges) {
    InputField& input = Make("");
    auto message = input.object().Find("Text");
    ASSERT_TRUE(message);
    EXPECT_FALSE(message->isShown());
    input.SetError("Use at least 12 letters.");
    EXPECT_TRUE(message->isShown());
    Touches::Text("x");
    EXPECT_FALSE(message->isShown());
}
