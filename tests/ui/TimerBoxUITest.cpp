#include "ui/boxes/TimerBoxUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"

namespace {
struct TimerBoxTest : testing::Test {
    std::vector<std::string> answers;

    TimerBoxTest() { MainUI::Open(UI::TimerBox, false); }
    ~TimerBoxTest() override { Stage::Clear(); }

    MessageBoxData Ask(const std::string& name, MsgType type = MsgType::Cancel) {
        return {.msgType = type, .msg = name, .onMessage = [this, name](MsgID answer) {
                    answers.push_back(name + " " + NameOf(answer));
                }};
    }
    static void Pass(float seconds) {
        for (int i = 0; i < int(seconds * 10 + 0.5f); ++i) Stage::Frame(0.1);
    }
    static SceneObject& Box() { return MainUI::GetUI(UI::TimerBox)->object(); }
    static std::string Left() { return Box().FindBelow("remainSec")->Get<Text>()->GetText(); }
    static Ref<Button> Cancel() { return Box().FindBelow("cancel")->Get<Button>(); }
};
using testing::ElementsAre;
}  // namespace

TEST_F(TimerBoxTest, CountsDownAndDeclinesByItself) {
    TimerBoxUI::Open(Ask("A"), 5, 2);
    EXPECT_EQ(Left(), "5");
    EXPECT_FALSE(Cancel()->Interactable());
    EXPECT_TRUE(MainUI::Shuts()) << "the key is held";
    Pass(1.5f);
    EXPECT_EQ(Left(), "4");
    EXPECT_FALSE(Cancel()->Interactable());
    Pass(1);
    EXPECT_EQ(Left(), "3");
    EXPECT_TRUE(Cancel()->Interactable());
    Pass(2);
    EXPECT_THAT(answers, ElementsAre());
    Pass(3);
    EXPECT_THAT(answers, ElementsAre("A Cancel"));
    EXPECT_FALSE(Box().Active());
}

TEST_F(TimerBoxTest, AnAnswerOrAForcedCloseEndsTheCountdown) {
    TimerBoxUI::Open(Ask("A"), 3, 0);
    Cancel()->Click();
    TimerBoxUI::Open(Ask("B"), 3, 0);
    TimerBoxUI::Close(true);
    Pass(5);
    EXPECT_THAT(answers, ElementsAre("A Cancel"));
}

TEST_F(TimerBoxTest, ANewQuestionAnswersTheOneBefore) {
    TimerBoxUI::Open(Ask("A", MsgType::OkCancel), 3, 5);
    TimerBoxUI::Open(Ask("B", MsgType::Ok));
    EXPECT_THAT(answers, ElementsAre("A Cancel"));
    EXPECT_FALSE(Box().FindBelow("remainSec")->isShown());
    Pass(5);
    EXPECT_TRUE(Box().Active()) << "this one has time";
    TimerBoxUI::Close();
    EXPECT_THAT(answers, ElementsAre("A Cancel", "B Ok"));
}
