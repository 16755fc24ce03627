#include "protocol/lobby/Attendance.h"

#include "facts/lobby/AttendanceManager.h"
#include "facts/missions/MissionType.h"
#include "net/Packet.h"
#include "protocol/packets/AttendancePackets.h"
#include "runtime/base/Clock.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using Attendance::DayState;
using Stamps = AttendanceManager::Type;

namespace {
struct Attending : WithPlayer {
    // The next visit, so many days after the last one.
    void Come(int daysLater) {
        store.Run("UPDATE attendance SET firstDay = firstDay - ?1, lastDay = lastDay - ?1", daysLater);
        store.Run("UPDATE daily SET day = day - ?", daysLater);
        net.Initialize();
        Packet::UnlockAll();
        Forget();
        ASSERT_TRUE(Enter());
        OnSend_N_LOGIN_EVENT();
        Ask();
    }
    void Ask() {
        OnSend_R_ATTENDANCE_INFO_NEW_USER(0);
        OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(0);
        OnSend_R_ATTENDANCE_INFO(0);
        ASSERT_TRUE(Answered(A_ATTENDANCE_INFO::id));
        Frames(10);
    }
    int letters() { return *store.Value<int>("SELECT count(*) FROM letter"); }
    // As a player sees it: "##!..." are two stamps, one to be pressed now, and what is to come.
    std::string Card(Stamps type) {
        std::string card;
        for (auto& day : DataCenter::Inst::attendanceMgr->GetAttendanceData(type).days) card += ".!#"[+day.state];
        return card.substr(0, 7);
    }
};
}  // namespace

TEST_F(Attending, EachDayBringsOneStampAndOneLetter) {
    ASSERT_TRUE(Enter());
    Ask();
    EXPECT_EQ(Card(Stamps::Normal), ".......");
    EXPECT_EQ(Card(Stamps::NewUser), "") << "begins with the first visit to the lobby";
    Come(0);
    EXPECT_EQ(Card(Stamps::NewUser), "!......");
    EXPECT_EQ(letters(), 1);
    Come(0);
    EXPECT_EQ(Card(Stamps::NewUser), "#......") << "the same day";
    EXPECT_EQ(letters(), 1);
    Come(1);
    EXPECT_EQ(Card(Stamps::NewUser), "#!.....");
    Come(3);
    EXPECT_EQ(Card(Stamps::NewUser), "##!....") << "a missed day is none";
    EXPECT_GT(DataCenter::Inst::attendanceMgr->GetAttendanceData(Stamps::NewUser).limitTime.totalDays(), 9);
    EXPECT_EQ(Card(Stamps::Normal), ".......") << "one card at a time";
    EXPECT_EQ(Card(Stamps::ComeBackUser), "");
    EXPECT_EQ(letters(), 3);
}

TEST_F(Attending, WhoWasAwayIsWelcomedBack) {
    ASSERT_TRUE(Enter());
    Come(0);
    Come(20);
    EXPECT_EQ(Card(Stamps::ComeBackUser), "!......");
    EXPECT_EQ(Card(Stamps::Normal), ".......");
    EXPECT_EQ(Card(Stamps::NewUser), "") << "too late";
    EXPECT_EQ(letters(), 2);
}

TEST_F(Attending, AFullCardBeginsAgain) {
    ASSERT_TRUE(Enter());
    Come(0);
    store.Run("UPDATE attendance SET count = CASE type WHEN 0 THEN 28 ELSE 7 END");
    Come(1);
    EXPECT_EQ(Card(Stamps::Normal), "!......");
    EXPECT_EQ(Card(Stamps::NewUser), "") << "that one was for once";
}

TEST_F(Attending, NobodyWaitsForTheDayOfAClockThatWasWrong) {
    ASSERT_TRUE(Enter());
    Come(0);
    store.Run("UPDATE attendance SET lastDay = lastDay + 400");
    Come(0);
    EXPECT_EQ(letters(), 1) << "but this day has brought its stamp";
    Come(1);
    EXPECT_EQ(Card(Stamps::NewUser), "#!.....");
    Come(1);
    EXPECT_EQ(Card(Stamps::NewUser), "##!....");
}

TEST_F(Attending, AClockThatIsMovedBringsNeitherAStampNorNewMissions) {
    constexpr int64_t day = 24 * 3600;
    ASSERT_TRUE(Enter());
    Come(0);
    const int visits = +MissionType::Login;
    for (int days : {14, -14, 1, 30, -31}) {
        Clock::MoveDate(TimeSpan::FromDays(days));
        store.Run("UPDATE passedTime SET runFor = runFor + ?", days * day);  // no time passes with it
        Come(0);
        EXPECT_EQ(Card(Stamps::NewUser), "#......") << days;
        EXPECT_EQ(Card(Stamps::ComeBackUser), "") << days;
        EXPECT_EQ(letters(), 1) << days;
        EXPECT_EQ(store.Value<int>("SELECT sum(count) FROM deed WHERE type = ?", visits), 1) << days;
    }
    Clock::MoveDate(TimeSpan::FromDays(1));
    Come(0);
    EXPECT_EQ(Card(Stamps::NewUser), "#!.....") << "a day has passed";
    EXPECT_EQ(store.Value<int>("SELECT sum(count) FROM deed WHERE type = ?", visits), 2);
    Clock::MoveDate(TimeSpan::FromDays(14));
    Come(0);
    EXPECT_EQ(Card(Stamps::ComeBackUser), "!......") << "he was really away";
}
