#include "missions/MissionManager.h"
#include "protocol/missions/Achievements.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/AchievementPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "service/Day.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using enum Net::PROTOCOL_TYPE;
using enum Net::ReturnCode;

namespace {
struct Missions : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    void TearDown() override {
        Service::Day::ahead = {};
        WithPlayer::TearDown();
    }

    // As if he had done it.
    void Did(MissionType type, int times) {
        store.Run("INSERT OR REPLACE INTO deed VALUES (?, ?, 0, ?, ?)", UserInfo::Inst().accountID(), int(type),
                  Service::Day::Today(), times);
    }
    void Look(MissionTermType term = MissionTermType::Daily) {
        OnSend_R_MISSION_REPEATED_INFO(term);
        ASSERT_TRUE(Answered(A_MISSION_REPEATED_INFO));
    }
    RepeatMission::Item& mission(int TID) {
        auto& list = MissionManager::Inst().repeatedMission.missionList;
        return *std::ranges::find(list, TID, &RepeatMission::Item::uiSlotNum);
    }
    Net::ReturnCode Claim(std::vector<uint8_t> slots) {
        std::vector<Net::R_MISSION_REPEATED_RECV_REWARD::Slot> asked;
        for (auto slot : slots) asked.push_back({1, slot});
        OnSend_R_MISSION_REPEATED_RECV_REWARD(asked);
        return Code(A_MISSION_REPEATED_RECV_REWARD);
    }
    int letters() { return *store.Value<int>("SELECT count(*) FROM letter"); }

    static constexpr int fullDay = 1, lookIn = 2, gifts = 3, guesses = 4, videos = 5;
};
}  // namespace

TEST_F(Missions, ADayIsCountedAndPaidOnce) {
    for (int i = 0; i < 2; ++i) net.Send(SERVER_TYPE::GSERVER, Net::N_MAINSCENE_LOGIN_EVENT());
    Did(MissionType::GiftFriend, 2);
    Did(MissionType::PredictGame, 5);
    Look();
    EXPECT_EQ(mission(lookIn).taskCount, 1) << "a day counts once";
    EXPECT_FALSE(mission(gifts).isAbleReceiveReward());
    EXPECT_EQ(mission(guesses).taskCount, 3) << "never more than is asked for";
    EXPECT_EQ(mission(fullDay).taskCount, 2);

    int before = letters();
    EXPECT_EQ(Claim({lookIn, gifts}), E_MISSION_DAILY_NEED_UPDATE);
    EXPECT_EQ(letters(), before) << "all or nothing";
    EXPECT_EQ(Claim({200}), E_MISSION_DAILY_NEED_UPDATE);
    EXPECT_EQ(Claim({lookIn, guesses}), S_SUCCESS);
    EXPECT_EQ(letters(), before + 2);
    ASSERT_TRUE(Answered(A_MISSION_REPEATED_INFO)) << "the list is asked for anew";
    EXPECT_TRUE(mission(lookIn).isRewardReceived);
    EXPECT_EQ(Claim({lookIn}), E_MISSION_DAILY_NEED_UPDATE);

    Service::Day::ahead = TimeSpan::FromDays(1);
    Look();
    EXPECT_EQ(mission(guesses).taskCount, 0);
    EXPECT_FALSE(mission(guesses).isRewardReceived);
}

TEST_F(Missions, TheDayCanBeginAnewForGems) {
    Did(MissionType::WatchVideo, 3);
    OnSend_R_MISSION_REPEATED_RESET();
    EXPECT_EQ(Code(A_MISSION_REPEATED_RESET), E_MISSION_DAILY_RESET_FAIL_NEED_RECV);
    EXPECT_EQ(Claim({videos}), S_SUCCESS);
    auto gems = UserInfo::Inst().accountMoney.GetValue(MoneyType::Cash);
    OnSend_R_MISSION_REPEATED_RESET();
    EXPECT_EQ(Code(A_MISSION_REPEATED_RESET), S_SUCCESS);
    EXPECT_EQ(UserInfo::Inst().accountMoney.GetValue(MoneyType::Cash), gems - 20);
    Look();
    EXPECT_EQ(mission(videos).taskCount, 0);
    EXPECT_FALSE(mission(videos).isRewardReceived);
}

TEST_F(Missions, GrowthGoesStepByStep) {
    constexpr int home = 1, emblems = 101, themes = 102;
    auto& missions = MissionManager::Inst();
    OnSend_R_MISSION_GROW_REWARD(home);
    EXPECT_EQ(Code(A_MISSION_GROW_REWARD), E_UNKNOWN);
    EXPECT_FALSE(missions.IsRewardGrowth(home, emblems));
    OnSend_N_MISSION_CONTENTS_ENTER<N_ACCOUNT_ENTER_EMBLEM>();
    ASSERT_TRUE(Answered(E_MISSION_GROW_PROGRESS));
    EXPECT_TRUE(missions.IsRewardGrowth(home, emblems));

    auto exp = UserInfo::Inst().account.accountExp;
    OnSend_R_MISSION_GROW_REWARD(home);
    EXPECT_EQ(Code(A_MISSION_GROW_REWARD), S_SUCCESS);
    EXPECT_EQ(UserInfo::Inst().account.accountExp, exp + 50);
    EXPECT_FALSE(missions.IsRewardGrowth(home, themes));
    OnSend_R_MISSION_GROW_REWARD(home);
    EXPECT_EQ(Code(A_MISSION_GROW_REWARD), E_UNKNOWN);
}

TEST_F(Missions, AchievementsAreClaimedInTheirOrder) {
    constexpr int generous = 3;
    Did(MissionType::GiftFriend, 250);
    struct {
        int group, step;
        Net::ReturnCode code;
    } claims[] = {{generous, 2, E_UNKNOWN}, {generous, 1, S_SUCCESS}, {generous, 1, E_UNKNOWN},
                  {generous, 2, S_SUCCESS}, {generous, 3, E_UNKNOWN}, {99, 1, E_UNKNOWN}};
    for (auto& claim : claims) {
        OnSend_R_MISSION_ACHIEVEMENT_REWARD(claim.group, claim.step);
        EXPECT_EQ(Code(A_MISSION_ACHIEVEMENT_REWARD), claim.code) << claim.group << " " << claim.step;
    }
    OnSend_R_MISSION_ACHIEVEMENT_INFO();
    ASSERT_TRUE(Answered(A_MISSION_ACHIEVEMENT_INFO));
    EXPECT_EQ(MissionManager::Inst().achievement.groups.at(generous).rewardStep, 2);
    EXPECT_EQ(MissionManager::Inst().achievement.groups.at(generous).clearCount, 250);
}

TEST_F(Missions, TheHallOfFameShowsTheBestAndOneself) {
    constexpr int everyday = 101, friends = 102, generous = 3;
    Did(MissionType::GiftFriend, 7);
    store.Run("INSERT INTO account (id, login, token, name) VALUES (900, 'lee', '', 'Lee')");
    store.Run("INSERT INTO deed VALUES (900, ?, 0, 1, 70)", int(MissionType::GiftFriend));
    OnSend_R_MISSION_HOF({everyday, friends}, Hof::RecordType::Total);
    ASSERT_TRUE(Answered(A_MISSION_HOF_MY_INFO));
    auto& record = MissionManager::Inst().hof.items.at(generous);
    EXPECT_EQ(record.accountName, "Lee");
    EXPECT_EQ(record.record, 70);
    EXPECT_EQ(record.myTotalRecord, 7);
    EXPECT_EQ(record.mySeasonRecord, 0);
    OnSend_R_MISSION_HOF({friends}, Hof::RecordType::PrevSeason);
    EXPECT_TRUE(Answered(A_MISSION_HOF));
}

TEST_F(Missions, WhatAMatchClaimsPaysNothing) {
    int before = letters();
    OnSend_N_MISSION_INGAME_REWARD({6, {{1, 1, 1000}}});
    OnSend_N_MISSION_OUTBREAK_REWARD({1, 2, 3});
    Look();
    EXPECT_EQ(letters(), before);
}
