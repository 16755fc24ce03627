#include "facts/lobby/BusinessEvent.h"
#include "facts/locks/ContentsLock.h"
#include "protocol/lobby/ContentsLocks.h"
#include "runtime/ui/Text.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"
#include "ui/notification/NoticeUI.h"

using namespace Net::GProtocol;
using enum Net::PROTOCOL_TYPE;
using enum BusinessEvent::Type;

namespace {
struct Bulletins : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    static int Rate(BusinessEvent::Type type) {
        auto* event = DataCenter::Inst::eventMgr->Get(type);
        return event && event->isValid() ? event->value.rewardRate : 0;
    }
    static std::string Ticker() {
        auto text = MainUI::GetUI(UI::NoticeUI)->object().GetBelow<Text>();
        return text->isShown() ? text->GetText() : "";
    }
};
}  // namespace

TEST_F(Bulletins, ANoticeWaitsForTheLobbyAndIsToldOnce) {
    MainUI::SettingUI();
    NoticeUI::Active(true);
    store.Run("INSERT INTO notice (text, ends) VALUES ('Gates open at six.', unixepoch() + 600)");
    store.Run("INSERT INTO notice (text, ends) VALUES ('Over', unixepoch() - 1)");
    store.Run("INSERT INTO notice (text, starts, ends) VALUES ('Tomorrow', unixepoch() + 500, unixepoch() + 600)");
    OnSend_N_LOGIN_EVENT();
    ASSERT_TRUE(Answered(E_BROADCAST_NOTICE));
    EXPECT_EQ(Ticker(), "Gates open at six.");

    NoticeUI::Active(false);
    NoticeUI::Active(true);
    OnSend_N_LOGIN_EVENT();
    Frames(30);
    EXPECT_EQ(Ticker(), "") << "he has read it";

    store.Run("INSERT INTO notice (text, ends) VALUES ('Rain delay.', unixepoch() + 600)");
    ASSERT_TRUE(Answered(E_BROADCAST_NOTICE));
    EXPECT_EQ(Ticker(), "Rain delay.");
}

TEST_F(Bulletins, AHotTimeEndsWhenItIsCalledOff) {
    store.Run("INSERT INTO hotTime (type, rate, ends) VALUES (1, 2, unixepoch() + 6000), (2, 3, unixepoch() + 6000)");
    OnSend_N_LOGIN_EVENT();
    ASSERT_TRUE(Answered(E_HOTTIME_EVENT_UPDATE));
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 2);

    store.Run("DELETE FROM hotTime WHERE type = 1");
    ASSERT_TRUE(Answered(E_HOTTIME_EVENT_UPDATE));
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 0);
    EXPECT_EQ(Rate(HotTime_VersusHighlight_Gold), 3);
}

TEST_F(Bulletins, AnOperatorOpensAndCloses) {
    constexpr int friendlies = 20030000, options = 90070000;
    store.Run("INSERT INTO openedContents (contents) VALUES (?)", friendlies);
    store.Run("INSERT INTO closedContents (contents, reason) VALUES (?, 'Back at noon')", options);
    OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
    ASSERT_TRUE(Answered(A_MAINSCENE_CONTENTS_LOCK_LIST));
    EXPECT_FALSE(ContentsLock::IsLock(friendlies));
    EXPECT_TRUE(ContentsLock::IsLock(options + 100));
}
