#include "ui/boxes/MessageBoxUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "foundation/AppString.h"
#include "foundation/tables/AppTables.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"

OTHER_POPUPS(Message)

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
    static std::vector<std::string> Read(const Popup& slot) {
        std::vector<std::string> texts;
        for (auto& text : MainUI::GetUI(slot)->object().GetAllBelow<Text>())
            if (text->isShown() && !text->GetText().empty()) texts.push_back(text->GetText());
        return texts;
    }
    static void Press(const Popup& slot, const std::string& name) {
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

TEST_F(MessageBoxTest, TheBackKeyGivesTheUsualAnswer) {
    for (auto type : {MsgType::Ok, MsgType::Cancel, MsgType::OkCancel, MsgType::OkAction}) {
        MessageBoxUI::Open(type, "Well?", Note(NameOf(type)));
        EXPECT_TRUE(MainUI::Shuts());
    }
    EXPECT_FALSE(MainUI::Shuts());
    EXPECT_THAT(answers, ElementsAre("Ok Ok", "Cancel Cancel", "OkCancel Cancel", "OkAction Cancel"));
}

TEST_F(MessageBoxTest, AForcedCloseTakesOnlyTheNewestAwayAndAsksNobody) {
    MessageBoxUI::Open(MsgType::Ok, "A", Note("A"));
    MessageBoxUI::Open(MsgType::Ok, "B", Note("B"));
    MessageBoxUI::Close(true);
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("Notice", "A", "OK"));
    MessageBoxUI::Close();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    EXPECT_THAT(answers, ElementsAre("A Ok"));
}

TEST_F(MessageBoxTest, ABoxOpenedByAnAnswerComesNext) {
    MessageBoxUI::Open(MsgType::Ok, "A", Note("A"));
    MessageBoxUI::Open(MsgType::Ok, "B", [&](MsgID) { MessageBoxUI::Open(MsgType::Ok, "C", Note("C")); });
    MessageBoxUI::Close();
    EXPECT_EQ(Read(UI::MessageBox)[1], "C");
    MessageBoxUI::Close();
    MessageBoxUI::Close();
    EXPECT_THAT(answers, ElementsAre("C Ok", "A Ok"));
}

TEST_F(MessageBoxTest, ShowsWhatItIsAbout) {
    AppTables::Initialize();
    MessageBoxData data{.msg = "Buy?"};
    data.AddMoney(0, -1, 1500);
    MessageBoxUI::Open(data);
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("Notice", "Buy?", "0", "1,500", "OK"));
    for (int i = 0; i < 9; ++i) data.AddMoney(7, -1, -1);
    MessageBoxUI::Open(data);
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("Notice", "Buy?", "0", "1,500", "7", "7", "OK"))
        << "no room for more";
    MessageBoxUI::Open(MsgType::Ok, "Done");
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("Notice", "Done", "OK"));
}

TEST_F(MessageBoxTest, AGoneScreenHearsNothing) {
    int heard = 0;
    auto& screen = Stage::Create("screen");
    MessageBoxUI::Open(MsgType::Ok, "Still there?", Bind(&screen, [&](MsgID) { ++heard; }));
    DestroyObject(&screen);
    MessageBoxUI::Close();
    EXPECT_EQ(heard, 0);
}

TEST_F(MessageBoxTest, AMessageMayChangeAndMayComeLate) {
    int asked = 0;
    auto source = [&]() -> std::optional<std::string> {
        return ++asked < 3 ? std::optional(std::to_string(3 - asked) + " left") : std::nullopt;
    };
    MessageBoxUI::Open({.msg = "?", .onRemainString = source});
    EXPECT_EQ(Read(UI::MessageBox)[1], "2 left");
    Pass(0.7f);
    EXPECT_EQ(Read(UI::MessageBox)[1], "1 left");
    Pass(2);
    EXPECT_EQ(Read(UI::MessageBox)[1], "1 left");
    EXPECT_EQ(asked, 3);
    MessageBoxUI::Close();

    MessageBoxUI::Open({.msg = "Late", .delayTime = 1});
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    Pass(1.2f);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::MessageBox));
}

TEST_F(MessageBoxTest, ShortMessagesGoByThemselvesOrWithATouch) {
    Clock::DriveByFrames(Clock::UtcNow());
    auto frames = [](int count) {
        for (int i = 0; i < count; ++i) Stage::Frame(0);
    };
    int gone = 0;
    MessageUI::Active("Saved", 2, [&] { ++gone; });
    EXPECT_THAT(Read(UI::Message), ElementsAre("Saved"));
    EXPECT_TRUE(MainUI::Shuts());
    frames(110);
    EXPECT_EQ(gone, 0);
    frames(20);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Message));
    EXPECT_EQ(gone, 1);

    MessageUI::Active("Saved", 60, [&] { ++gone; });
    auto touch = MainUI::GetUI(UI::Message)->object().GetBelow<Button>();
    touch->Click();
    EXPECT_EQ(gone, 1) << "too early to have been read";
    frames(40);
    touch->Click();
    EXPECT_EQ(gone, 2);
    MessageUI::Active("Saved", 60, [&] { ++gone; });
    MessageUI::Break();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Message));
    EXPECT_EQ(gone, 2);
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

TEST_F(MessageBoxTest, ItemsShowHowManyThereAre) {
    MessageBoxUI::Open({.msg = "Yours", .itemUnits = {{1, 1500}}});
    EXPECT_THAT(Read(UI::MessageBox), ElementsAre("Notice", "Yours", "1,500", "OK"));
}
