#include "account/UserInfo.h"
#include "facts/lobby/BusinessEvent.h"
#include "facts/locks/ContentsLock.h"
#include "protocol/club/Club.h"
#include "protocol/lobby/ContentsLocks.h"
#include "protocol/packets/ContentsLockPackets.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Text.h"
#include "service/lobby/HotTimes.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"
#include "ui/notification/NoticeUI.h"

using namespace Net::GProtocol;
using namespace Net;
using enum BusinessEvent::Type;

namespace {
struct Bulletins : WithPlayer {
    const DateTime tuesday = DateTime::Of(2026, 5, 12, 12, 0);  // without a hot time

    void SetUp() override {
        Clock::DriveByFrames(tuesday.toUtc());
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    static int Rate(BusinessEvent::Type type) {
        auto* event = DataCenter::Inst::eventMgr->Get(type);
        return event && event->isValid() ? event->value.rewardRate : 0;
    }
    void PlaceOnBothLadders() {
        for (int ladder : {3, 4})
            for (int match = 1; match <= 5; ++match)
                store.Run("INSERT INTO ladderPlacement (account, ladder, match, result) VALUES (?, ?, ?, 0)",
                          UserInfo::Inst().accountID(), ladder, match);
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
    ASSERT_TRUE(Answered(E_BROADCAST_NOTICE::id));
    EXPECT_EQ(Ticker(), "Gates open at six.");

    NoticeUI::Active(false);
    NoticeUI::Active(true);
    OnSend_N_LOGIN_EVENT();
    Frames(30);
    EXPECT_EQ(Ticker(), "") << "he has read it";

    store.Run("INSERT INTO notice (text, ends) VALUES ('Rain delay.', unixepoch() + 600)");
    ASSERT_TRUE(Answered(E_BROADCAST_NOTICE::id));
    EXPECT_EQ(Ticker(), "Rain delay.");
}

TEST_F(Bulletins, AHotTimeEndsWhenItIsCalledOff) {
    PlaceOnBothLadders();
    store.Run("INSERT INTO hotTime (type, rate, ends) VALUES (1, 2, unixepoch() + 6000), (2, 3, unixepoch() + 6000)");
    OnSend_N_LOGIN_EVENT();
    ASSERT_TRUE(Answered(E_HOTTIME_EVENT_UPDATE::id));
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 2);

    store.Run("DELETE FROM hotTime WHERE type = 1");
    ASSERT_TRUE(Answered(E_HOTTIME_EVENT_UPDATE::id));
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 0);
    EXPECT_EQ(Rate(HotTime_VersusHighlight_Gold), 3);
}

TEST_F(Bulletins, AHotTimeComesEachWeekForTenMatches) {
    MainUI::SettingUI();
    NoticeUI::Active(true);
    OnSend_R_MYCLUB_CREATE(1);
    ASSERT_TRUE(Answered(A_MYCLUB_CREATE::id));
    Clock::MoveDate(TimeSpan::FromDays(3));
    OnSend_N_LOGIN_EVENT();
    ASSERT_TRUE(Answered(E_BROADCAST_NOTICE::id));
    EXPECT_EQ(Ticker(),
              "Action ladder: hot time today, 18:00 to 22:00! Your first 10 ranked matches then pay 2 times the gold.");
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 0);

    Clock::MoveDate(TimeSpan::Of(6, 30, 0));
    Frames(30);
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 0) << "his placement matches pay no gold";
    PlaceOnBothLadders();
    ASSERT_TRUE(Answered(E_HOTTIME_EVENT_UPDATE::id));
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 2);
    EXPECT_EQ(Rate(HotTime_VersusHighlight_Gold), 0);
    auto& player = *server->Find(UserInfo::Inst().accountID());
    for (int match = 0; match < 10; ++match) EXPECT_EQ(Service::HotTimes::Take(player, HotTime_VersusAction_Gold), 2);
    EXPECT_EQ(Service::HotTimes::Take(player, HotTime_VersusAction_Gold), 1);
    ASSERT_TRUE(Answered(E_HOTTIME_EVENT_UPDATE::id));
    EXPECT_EQ(Rate(HotTime_VersusAction_Gold), 0);

    Clock::MoveDate(TimeSpan::FromDays(-7));
    EXPECT_EQ(Service::HotTimes::Take(player, HotTime_VersusAction_Gold), 1) << "he has set his clock back";
    Clock::MoveDate(TimeSpan::FromDays(14));
    EXPECT_EQ(Service::HotTimes::Take(player, HotTime_VersusAction_Gold), 2);
}

TEST_F(Bulletins, AnOperatorOpensAndCloses) {
    constexpr int friendlies = 20030000, options = 90070000;
    store.Run("INSERT INTO openedContents (contents) VALUES (?)", friendlies);
    store.Run("INSERT INTO closedContents (contents, reason) VALUES (?, 'Back at noon')", options);
    OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
    ASSERT_TRUE(Answered(A_MAINSCENE_CONTENTS_LOCK_LIST::id));
    EXPECT_FALSE(ContentsLock::IsLock(friendlies));
    EXPECT_TRUE(ContentsLock::IsLock(options + 100));
}
