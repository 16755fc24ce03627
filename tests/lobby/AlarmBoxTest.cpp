#include "ui/alarm/AlarmBoxUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "facts/missions/MissionTables.h"
#include "foundation/timers/InvokeManager.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

using testing::ElementsAre;

namespace {
struct AlarmBoxTest : testing::Test {
    std::vector<std::string> answers;
    Ref<AlarmBoxUI> box = MainUI::Open<AlarmBoxUI>(UI::AlarmBoxUI, false);

    AlarmBoxTest() {
        std::string define;
        for (int i = 0; i < +ChampionshipDefineData::Max; ++i) define += "15\n";
        ChampionshipDefineTBL::Inst().LoadText(define);
    }
    ~AlarmBoxTest() override {
        ChampionshipDefineTBL::Inst().Destroy();
        Stage::Clear();
    }

    AlarmBoxUI::OnAction Note(const std::string& name) {
        return [this, name](AlarmBox::ButtonID answer) { answers.push_back(name + " " + NameOf(answer)); };
    }
    void Mission() { AlarmBoxUI::OnDailyMissionComplete(&mission, Note("mission")); }
    void Invite() { AlarmBoxUI::OnFriendInvite("Kim", "Room", Note("invitation")); }
    void Press(std::string_view button) { box->object().FindBelow(button)->Get<Button>()->Click(); }
    static void Pass(float seconds) {
        for (int i = 0; i < int(seconds * 20 + 0.5f); ++i) Stage::Frame(0.05);
    }
    std::string Left() { return box->object().FindBelow("remainSec")->Get<Text>()->GetText(); }

    MissionRepeatTBLData mission{.TID = 1, .titleID = 806000};
};
}  // namespace

TEST_F(AlarmBoxTest, AMissionShowsForThreeSeconds) {
    AlarmBoxUI::OnDailyMissionComplete({}, Note("none"));
    EXPECT_FALSE(box->isActive());
    Mission();
    Pass(3);
    EXPECT_TRUE(box->isActive());
    Pass(1);
    EXPECT_FALSE(box->isActive());
    EXPECT_THAT(answers, ElementsAre());
    EXPECT_EQ(box->alarmType(), AlarmBox::AlarmType::Mission);

    Mission();
    Pass(2.5f);
    Mission();
    Pass(2.5f);
    EXPECT_TRUE(box->isActive()) << "the new one has its own time";
}

TEST_F(AlarmBoxTest, AnInvitationCountsDownAndIsDeclined) {
    MainUI::Open<MessageBoxUI>(UI::MessageBox, false);
    MessageBoxUI::Open(MsgType::Ok, "Below");
    Invite();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
    EXPECT_TRUE(box->isInviting());
    EXPECT_EQ(Left(), "15");
    Pass(5.5f);
    EXPECT_EQ(Left(), "10");
    Pass(9);
    EXPECT_EQ(Left(), "1");
    EXPECT_THAT(answers, ElementsAre());
    Pass(2);
    EXPECT_THAT(answers, ElementsAre("invitation Cancel"));
    EXPECT_FALSE(box->isActive());
    EXPECT_FALSE(box->isInviting());
}

TEST_F(AlarmBoxTest, AnAnswerIsGivenOnce) {
    Invite();
    Pass(1);
    Press("accept");
    Press("cancel");
    EXPECT_FALSE(box->isInviting());
    Pass(20);
    EXPECT_THAT(answers, ElementsAre("invitation Ok"));
    EXPECT_FALSE(box->isActive());

    Invite();
    Press("cancel");
    EXPECT_THAT(answers, ElementsAre("invitation Ok", "invitation Cancel")) << "while it still slides in";
    EXPECT_FALSE(box->isInviting());
    Pass(10);
    EXPECT_TRUE(box->isActive()) << "it stays its time";
    Pass(10);
    EXPECT_FALSE(box->isActive());
    EXPECT_EQ(answers.size(), 2u);
}

TEST_F(AlarmBoxTest, NewsThatWasWavedAwayTooSoonMayStillBeFollowed) {
    Mission();
    Press("cancel");
    Pass(2);
    ASSERT_TRUE(box->isActive());
    Press("accept");
    EXPECT_THAT(answers, ElementsAre("mission Cancel", "mission Ok"));
    Pass(1);
    EXPECT_FALSE(box->isActive());
}

TEST_F(AlarmBoxTest, ClosesAndGivesWayToTheNextAlarm) {
    Invite();
    Mission();
    EXPECT_TRUE(box->isInviting()) << "news waits for the answer";
    AlarmBoxUI::Close(false, false);
    InvokeManager::Inst().Update();
    EXPECT_EQ(box->alarmType(), AlarmBox::AlarmType::Mission);
    Pass(1);
    AlarmBoxUI::Close(true, false);
    Pass(1);
    EXPECT_FALSE(box->isActive());
    EXPECT_THAT(answers, ElementsAre());
    EXPECT_EQ(box->alarmType(), AlarmBox::AlarmType::None);

    Invite();
    AlarmBoxUI::Close(false, true);
    EXPECT_FALSE(box->isActive());
    EXPECT_THAT(answers, ElementsAre("invitation Cancel"));

    AlarmBoxUI::OnDailyMissionComplete(&mission, [&](AlarmBox::ButtonID) { Invite(); });
    Pass(1);
    Press("accept");
    Pass(1);
    EXPECT_TRUE(box->isInviting()) << "an answer may raise the next alarm";
    EXPECT_TRUE(box->isActive());
}

TEST_F(AlarmBoxTest, MissionsWaitForAMessageBoxAndComeOneAfterTheOther) {
    MainUI::Open<MessageBoxUI>(UI::MessageBox, false);
    MessageBoxUI::Open(MsgType::Ok, "Above");
    for (int i = 0; i < 2; ++i) Mission();
    Pass(1);
    EXPECT_FALSE(box->isActive());
    MessageBoxUI::Close();
    for (int i = 0; i < 2; ++i) {
        InvokeManager::Inst().Update();
        EXPECT_TRUE(box->isActive());
        Pass(4.5f);
        EXPECT_FALSE(box->isActive());
    }
}
