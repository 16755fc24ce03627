#include <gmock/gmock.h>

#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "facts/notification/Notification.h"
#include "foundation/AppString.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/repeat/RepeatMissionUI.h"
#include "protocol/club/Lineup.h"
#include "protocol/club/Staff.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/StaffPackets.h"
#include "runtime/ui/Selectable.h"
#include "service/missions/DealtMissions.h"
#include "service/server/Day.h"
#include "service/social/Mail.h"
#include "tests/Walk.h"
#include "tests/club/Club.h"
#include "tests/protocol/Told.h"
#include "ui/MainUI.h"
#include "ui/widgets/UnitTabUI.h"

OTHER_POPUPS(MissionBoxUI)

using namespace Net::GProtocol;

namespace {
struct RepeatMissions : WithClub {
    using Tab = MissionBoxUI::MissionTab;
    using Badge = Notification::Type;

    void SetUp() override {
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        MainUI::SettingMessageBoxUI();
    }
    void Did(MissionType type, int times) {
        store.Run("INSERT OR REPLACE INTO deed (account, type, value, day, count) VALUES (?, ?, 0, ?, ?)", account(),
                  +type, Service::Day::Today(), times);
    }
    int Counted(MissionType type) {
        return *store.Value<int>("SELECT coalesce(sum(count), 0) FROM deed WHERE type = ?", +type);
    }
    // Events follow their answer, and come before the next one.
    void Look() {
        for (int i = 0; i < 2; ++i) {
            OnSend_R_MISSION_REPEATED_INFO(MissionTermType::Daily);
            ASSERT_TRUE(Answered(Net::A_MISSION_REPEATED_INFO::id));
        }
    }
    void Open(MissionBoxUI::SetInfo info) {
        MissionBoxUI::Open(info);
        ASSERT_TRUE(Answered(Net::A_MISSION_REPEATED_INFO::id));
    }
    static int Waiting(Badge type) {
        auto* badge = DataCenter::Inst::notificationMgr->GetData(type);
        return badge ? badge->count : 0;
    }
    static RepeatMission& missions() { return MissionManager::Inst().repeatedMission; }
    static Ref<RepeatMissionUI> page() { return MissionBoxUI::GetUI<RepeatMissionUI>(Tab::Repeated); }
};

struct RepeatMissionWalk : Walk {};
}  // namespace

TEST(MissionItem, LocksOnlyWhatStillCounts) {
    using enum MissionItem::State;
    MissionItem item(1, 3);
    EXPECT_EQ(item.percentage(), 33);
    item.Lock();
    EXPECT_EQ(item.state(), Lock);
    item.CompleteLock();
    item.Unlock();
    EXPECT_TRUE(item.isLock);
    EXPECT_EQ(item.state(), CompleteLock);
    item.Apply(7, 3, 0, 0, 0, {}, false);
    item.Lock();
    EXPECT_EQ(item.state(), Clear);
    EXPECT_EQ(item.percentage(), 100);
    item.AddCount();
    EXPECT_EQ(item.currentCount, 3);
    EXPECT_EQ(MissionItem(5, 0).percentage(), 0);
}

TEST_F(RepeatMissions, WhatCanBeTakenComesFirstAndWhatWasPaidLast) {
    constexpr uint8_t sub = 1, main = 2;
    Hear(Net::A_MISSION_REPEATED_INFO{2, 100, {{sub, 12, 12, 5, 5}}});
    Hear(Net::A_MISSION_REPEATED_INFO{
        1,
        100,
        {{sub, 2, 2, 1, 1, true}, {sub, 3, 3, 2, 3}, {sub, 4, 4, 1, 1}, {main, 1, 1, 0, 0}, {sub, 5, 5, 0, 2}}});
    std::vector<std::pair<int, int>> shown;
    for (auto& mission : missions().GetMissionList(MissionTermType::Daily))
        shown.push_back({mission.uiSlotNum, mission.progress()});
    EXPECT_EQ(shown, (decltype(shown){{1, -1}, {4, 100}, {3, 66}, {5, 0}, {2, 100}}));
}

TEST_F(RepeatMissions, TheMainMissionRingsWithItsLastPartAndBadgesFollow) {
    for (int rest = 3; auto& mission : Service::Missions::Dealt(Service::Day::Today()))
        if (mission->missionTermType == MissionTermType::Daily && mission->missionRole == MissionRole::Sub &&
            mission->missionType != MissionType::Login && !mission->missionTypeValue && rest-- > 0)
            Did(mission->missionType, mission->countMax);
    Look();
    EXPECT_EQ(Waiting(Badge::MissionDaily), 5) << "the visit was the fourth";
    EXPECT_EQ(Waiting(Badge::MissionWeekly), 0);
    EXPECT_EQ(store.Value<int>("SELECT count FROM deed WHERE type = ? AND value = 1", +MissionType::FinishTerm), 1);

    OnSend_R_MISSION_REPEATED_RECV_REWARD(missions().eligibleRewardSlotNumberList());
    ASSERT_TRUE(Answered(Net::A_MISSION_REPEATED_INFO::id));
    EXPECT_EQ(Waiting(Badge::MissionDaily), 0);
    Clock::MoveDate(TimeSpan::FromDays(1));
    Look();
    EXPECT_EQ(Waiting(Badge::MissionDailyReset), 0) << "nothing was left behind";
    Clock::MoveDate(TimeSpan::FromDays(1));
    Look();
    EXPECT_EQ(Waiting(Badge::MissionDailyReset), 1);
}

TEST_F(RepeatMissions, WhatWasNotTakenComesByMailOnceWhenItsDayOrWeekIsOver) {
    constexpr int ofTheDay = 150, ofTheWeek = 200, monday = 1;
    auto Mailed = [&] {
        return *store.Value<int>("SELECT coalesce(sum(count), 0) FROM letter WHERE item = 1 AND type = ?",
                                 int(Service::Mail::From::Mission));
    };
    auto After = [&](int days) {
        const int before = Mailed();
        Clock::MoveDate(TimeSpan::FromDays(days));
        Look();
        return Mailed() - before;
    };
    do After(1);
    while (DateTime{Service::Day::Today() * TimeSpan::perDay}.dayOfWeek() != monday);
    for (int visits = 1; visits < 5; ++visits) EXPECT_EQ(After(1), ofTheDay);
    EXPECT_EQ(After(0), 0);
    EXPECT_EQ(After(3), ofTheDay + ofTheWeek) << "five visits";
    EXPECT_EQ(After(20), ofTheDay);
    EXPECT_EQ(After(0), 0);
}

TEST_F(RepeatMissions, NoDayHasTheMissionsOfTheLast) {
    constexpr int lookIn = 2, playBall = 4;
    std::set<int> before, seen;
    for (int day = 0; day < 30; ++day) {
        std::set<int> today;
        for (auto& mission : Service::Missions::Dealt(Service::Day::Today()))
            if (mission->missionTermType == MissionTermType::Daily && mission->missionRole == MissionRole::Sub)
                today.insert(mission->TID);
        EXPECT_EQ(today.size(), 8);
        EXPECT_TRUE(today.contains(lookIn) && today.contains(playBall));
        EXPECT_NE(today, before);
        seen.insert(today.begin(), today.end());
        before = today;
        Clock::MoveDate(TimeSpan::FromDays(1));
    }
    EXPECT_EQ(seen.size(), 15) << "each comes";
}

TEST_F(RepeatMissions, GrowthAndAchievementsHaveTheirBadges) {
    auto& first = MissionGrowTBL::GetDatas(MissionGrowGroupTBL::GetDatas().front().tID)[0];
    store.Run("INSERT OR REPLACE INTO deed VALUES (?, ?, ?, 1, ?)", account(), +first.type, first.typeValue,
              first.count);
    ASSERT_TRUE(Reload());
    EXPECT_GE(Waiting(Badge::MissionGrow), 1);
    int before = Waiting(Badge::MissionAchievement);
    Did(MissionType::GiftFriend, 100000);
    ASSERT_TRUE(Reload());
    EXPECT_EQ(Waiting(Badge::MissionAchievement), before + 1);
}

TEST_F(RepeatMissions, ABadgeGoesWithItsRewardAlsoWhenThatJoinsAnotherInItsLetter) {
    constexpr uint8_t lookIn = 2;
    for (int day = 0; day < 2; ++day) {
        Clock::MoveDate(TimeSpan::FromDays(1));
        Look();
        ASSERT_EQ(Waiting(Badge::MissionDaily), 1);
        OnSend_R_MISSION_REPEATED_RECV_REWARD({{lookIn, 1}});
        ASSERT_TRUE(Answered(Net::A_MISSION_REPEATED_INFO::id));
        EXPECT_EQ(Waiting(Badge::MissionDaily), 0);
    }
}

TEST_F(RepeatMissions, OnlyWhatTheClubReallyDidCounts) {
    EXPECT_EQ(Counted(MissionType::FoundClub), 1);
    EXPECT_EQ(Counted(MissionType::ChangeLineup), 0);
    OnSend_R_MYCLUB_LINEUP_SWAP(batter(0)->cardUID, batter(1)->cardUID);
    ASSERT_TRUE(Answered(Net::A_MYCLUB_LINEUP_SWAP::id));
    EXPECT_EQ(Counted(MissionType::ChangeLineup), 1);
    for (int hirings = 0; hirings < 2; ++hirings) {
        OnSend_R_MYCLUB_SCOUTER_RECRUIT(1);
        Answered(Net::A_MYCLUB_SCOUTER_RECRUIT::id);
    }
    EXPECT_EQ(Counted(MissionType::HireStaff), 1) << "the second was refused";
}

TEST_F(RepeatMissions, TakeAllTakesWhatWaitsInTheTermThatShows) {
    Did(MissionType::GiftFriend, 100000);
    ASSERT_TRUE(Reload());
    Look();
    Told();
    const int ofTheDay = Waiting(Badge::MissionDaily);
    ASSERT_GE(ofTheDay, 1);
    ASSERT_GE(Waiting(Badge::MissionWeekly), 1);
    ASSERT_GE(Waiting(Badge::MissionAchievement), 1);
    auto takeAll = [] { return page()->object().FindBelow("button_Reward")->Get<Button>(); };
    Open({Tab::Repeated, 1});
    takeAll()->Click();
    ASSERT_TRUE(Answered(Net::A_MISSION_REPEATED_INFO::id));
    EXPECT_THAT(Told(), testing::ElementsAre(testing::HasSubstr("Your reward is in the mail")));
    EXPECT_FALSE(takeAll()->Interactable());
    EXPECT_EQ(Waiting(Badge::MissionWeekly), 0);
    EXPECT_EQ(Waiting(Badge::MissionDaily), ofTheDay);
    EXPECT_GE(Waiting(Badge::MissionAchievement), 1);
}

TEST_F(RepeatMissions, TheBoxStaysOnTheTabThatWasChosen) {
    Open({Tab::Repeated, 3});
    EXPECT_EQ(page()->currTopindex(), 0) << "there is no fourth term";
    Mission::Growth::GrowthMission::changed.Raise();
    Signal::TellAll();
    EXPECT_TRUE(page()->isActive()) << "news of another kind turn no page";

    MissionBoxUI::Open({Tab::Growth, 2});
    EXPECT_FALSE(page()->isActive());
    MainUI::GetUI(UI::MissionBoxUI)->object().FindBelow("MainTabs")->GetBelow<UnitTabUI>()->Select();
    EXPECT_TRUE(page()->isActive());
    EXPECT_EQ(page()->currTopindex(), 0) << "the second season is no term";
}

TEST_F(RepeatMissions, EachFitsASlotPaysAndIsToldInFull) {
    for (auto& mission : MissionRepeatTBL::GetDatas()) {
        EXPECT_LT(mission.TID, 256);
        EXPECT_FALSE(MissionRepeatRewardTBL::Of(mission.TID).empty()) << mission.TID;
        EXPECT_THAT(AppString::GetString(mission.detailID), testing::Not(testing::HasSubstr("{"))) << mission.TID;
    }
}

TEST_F(RepeatMissionWalk, AMissionIsDoneAndPaid) {
    ASSERT_TRUE(Play("missions/repeated"));
    EXPECT_GE(Store().Value<int>("SELECT count(*) FROM missionPaid WHERE mission IN (2, 4)"), 2);
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM letter WHERE item = 1 AND type = ?",
                                 int(Service::Mail::From::Mission)),
              1)
        << "with the gold of all";
    ASSERT_TRUE(Play("missions/repeated-anew"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM missionPaid WHERE mission IN (2, 4)"), 1);
    EXPECT_TRUE(Play("missions/repeated-again"));
}
