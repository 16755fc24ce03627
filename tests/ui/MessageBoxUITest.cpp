#include "ui/boxes/MessageBoxUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "foundation/AppString.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"

namespace {
struct MessageBoxTest : testing::Test {
    std::vector<std::string> answers;

    MessageBoxTest() {
        AppString::Initialize();
        MainUI::SettingMessageBoxUI();
    }
    ~MessageBoxTest() override { Stage::Clear(); }

    Action<MsgID> Note(std::string name) {
        return [this, name](MsgID answer) { answers.push_back(name + " " + NameOf(answer)); };
    }
    static void Pass(float seconds) {
        for (int i = 0; i < int(seconds * 10 + 0.5f); ++i) Stage::Frame(0.1);
    }
    static std::vector<std::string> Read(UI slot) {
        std::vector<std::string> texts;
        for (auto& text : MainUI::GetUI(slot)->object().GetAllBelow<Text>())
            if (text->isShown() && !text->GetText().empty()) texts.push_back(text->GetText());
        return texts;
    }
    static void Press(UI slot, const std::string& name) {
        for (auto& button : MainUI::GetUI(slot)->object().GetAllBelow<Button>())
            if (auto label = button->object().GetBelow<Text>(); button->isShown() && label && label->GetText() == name)
                return button->Click();
        ADD_FAILURE() << "no button " << name;
    }
};
using testing::ElementsAre;
}  // namespace

TEST_F(MessageBoxTest, NewestFirstAndEachAnsweredOnce) {
    MessageBoxUI::Open({.msg = "A", .onMessage = Note("A"), .title = "First"});
    MessageBoxUI::Open({.msgType = MsgType::OkCancel, .msg = "B", .onMessage = Note("B"), .ok = "Yes", .cancel = "No"});
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("Notice", "B", "No", "Yes"));
    Press(UI::MessageBox, "No");
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("First", "A", "OK"));
    Press(UI::MessageBox, "OK");
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    MessageBoxUI::Close();
    EXPECT_THAT(answers, ElementsAre("B Cancel", "A Ok"));
}

TEST_F(MessageBoxTest, SystemMessageReplacesTheOneBefore) {
    int first = 0, second = 0;
    SystemMessageBoxUI::Open("One", [&] { ++first; });
    SystemMessageBoxUI::Open("Two", [&] { ++second; });
    EXPECT_FALSE(MainUI::Shuts()) << "the back key is not for it";
    EXPECT_THAT(Read(UI::SystemMessageBox), ElementsAre("Notice", "Two", "OK"));
    Press(UI::SystemMessageBox, "OK");
    SystemMessageBoxUI::Close();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::SystemMessageBox));
    EXPECT_EQ(first, 0);
    EXPECT_EQ(second, 1);

    SystemMessageBoxUI::Open({.msg = "Gone", .onOk = [&] { ++first; }, .msgType = SystemMsgType::Error});
    EXPECT_THAT(Read(UI::SystemMessageBox), ElementsAre("Notice", "Gone"));
    SystemMessageBoxUI::Close(true);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::SystemMessageBox));
    EXPECT_EQ(first, 0);
}
