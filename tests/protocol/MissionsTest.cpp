#include <gmock/gmock.h>

#include "account/UserLevelTBL.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/AchievementTables.h"
#include "facts/missions/MissionManager.h"
#include "foundation/AppString.h"
#include "net/Packet.h"
#include "protocol/mail/Mail.h"
#include "protocol/missions/Achievements.h"
#include "protocol/missions/Growth.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/AchievementPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "runtime/ui/Text.h"
#include "service/missions/DealtMissions.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"
#include "texts/String.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/reward/RewardEffectBoxUI.h"

OTHER_POPUPS(RewardEffectBoxUI)

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using Mission::Growth::GrowthState;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {
struct Missions : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        auto isDealt = [](int mission) { return bool(Service::Missions::FindDealt(mission, Service::Day::Today())); };
        while (!std::ranges::all_of(std::array{gifts, videos}, isDealt)) Clock::MoveDate(TimeSpan::FromDays(1));
        ASSERT_TRUE(Enter());
        MainUI::SettingMessageBoxUI();
    }
    void TearDown() override { WithPlayer::TearDown(); }

    // As if he had done it.
    void Did(MissionType type, int times, int value = 0) {
        store.Run("INSERT OR REPLACE INTO deed (account, type, value, day, count) VALUES (?, ?, ?, ?, ?)",
                  UserInfo::Inst().accountID(), int(type), value, Service::Day::Today(), times);
    }
    void Look(MissionTermType term = MissionTermType::Daily) {
        OnSend_R_MISSION_REPEATED_INFO(term);
        ASSERT_TRUE(Answered(A_MISSION_REPEATED_INFO::id));
    }
    RepeatMission::Item& mission(int TID) {
        auto& list = MissionManager::Inst().repeatedMission.missionList;
        return *std::ranges::find(list, TID, &RepeatMission::Item::uiSlotNum);
    }
    Net::ReturnCode Claim(std::vector<uint8_t> slots) {
        std::vector<MissionRewardRequestParam> asked;
        for (auto slot : slots) asked.push_back({slot, 1});
        OnSend_R_MISSION_REPEATED_RECV_REWARD(asked);
        return Code(A_MISSION_REPEATED_RECV_REWARD::id);
    }
    int letters() { return *store.Value<int>("SELECT count(*) FROM letter"); }

    static constexpr int fullDay = 1, lookIn = 2, gifts = 3, games = 4, videos = 5;
};
}  // namespace

TEST_F(Missions, ADayIsCountedAndPaidOnce) {
    for (int i = 0; i < 2; ++i) net.Send(SERVER_TYPE::GSERVER, Net::N_MAINSCENE_LOGIN_EVENT());
    Did(MissionType::GiftFriend, 2);
    Did(MissionType::PlayMatch, 5);
    Look();
    EXPECT_EQ(mission(lookIn).taskCount, 1) << "a day counts once";
    EXPECT_EQ(mission(gifts).missionState(), RepeatMission::Item::State::OnGoing);
    EXPECT_EQ(mission(games).taskCount, 1) << "never more than is asked for";
    EXPECT_EQ(mission(fullDay).taskCount, 2);

    int before = letters();
    EXPECT_EQ(Claim({lookIn, gifts}), E_MISSION_DAILY_NEED_UPDATE);
    EXPECT_EQ(letters(), before) << "all or nothing";
    EXPECT_EQ(Claim({200}), E_MISSION_DAILY_NEED_UPDATE);
    EXPECT_EQ(Claim({lookIn, lookIn}), E_MISSION_DAILY_NEED_UPDATE);
    Told();
    OnSend_R_MISSION_REPEATED_RECV_REWARD(MissionManager::Inst().repeatedMission.eligibleRewardSlotNumberList());
    EXPECT_EQ(Code(A_MISSION_REPEATED_RECV_REWARD::id), S_SUCCESS);
    EXPECT_EQ(letters(), before + 2) << "all gold together, and the tickets";
    ASSERT_TRUE(Answered(A_MISSION_REPEATED_INFO::id)) << "the list is asked for anew";
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("350"))) << "150 and 200 gold";
    EXPECT_TRUE(mission(lookIn).isRewardReceived);
    EXPECT_EQ(Claim({lookIn}), E_MISSION_DAILY_NEED_UPDATE);

    Clock::MoveDate(TimeSpan::FromDays(1));
    Look();
    EXPECT_EQ(mission(games).taskCount, 0);
    EXPECT_FALSE(mission(games).isRewardReceived);

    Clock::MoveDate(TimeSpan::FromDays(-2));
    Look();
    EXPECT_TRUE(mission(lookIn).isRewardReceived) << "whoever sets his clock back has had his day's reward";
    EXPECT_LT(mission(fullDay).taskCount, 2) << "and what he did later was another day";
}

TEST_F(Missions, TheDayCanBeginAnewForGems) {
    Did(MissionType::WatchVideo, 3);
    OnSend_R_MISSION_REPEATED_RESET();
    EXPECT_EQ(Code(A_MISSION_REPEATED_RESET::id), E_MISSION_DAILY_RESET_FAIL_NEED_RECV);
    Look();
    EXPECT_EQ(Claim({videos, lookIn}), S_SUCCESS);
    auto gems = UserInfo::Inst().accountMoney.GetValue(MoneyType::Cash);
    OnSend_R_MISSION_REPEATED_RESET();
    EXPECT_EQ(Code(A_MISSION_REPEATED_RESET::id), S_SUCCESS);
    OnSend_R_MISSION_REPEATED_RESET();
    EXPECT_EQ(Code(A_MISSION_REPEATED_RESET::id), E_MISSION_DAILY_NEED_UPDATE)
        << "nobody pays twice for the same missions";
    EXPECT_EQ(UserInfo::Inst().accountMoney.GetValue(MoneyType::Cash), gems - 30);
    Look();
    EXPECT_EQ(mission(videos).taskCount, 0);
    EXPECT_FALSE(mission(videos).isRewardReceived);
    EXPECT_TRUE(mission(lookIn).isRewardReceived) << "who is here can't come again";
}

TEST_F(Missions, GrowthGoesStepByStep) {
    constexpr int home = 1, match = 101, hit = 102, quickMatch = 1;
    auto& missions = MissionManager::Inst();
    OnSend_R_MISSION_GROW_REWARD(home);
    EXPECT_EQ(Code(A_MISSION_GROW_REWARD::id), E_UNKNOWN);
    EXPECT_FALSE(missions.IsRewardGrowth(home, match));
    Did(MissionType::PlayMatch, 1, quickMatch);

    auto exp = UserInfo::Inst().account.accountExp;
    OnSend_R_MISSION_GROW_REWARD(home);
    EXPECT_EQ(Code(A_MISSION_GROW_REWARD::id), S_SUCCESS);
    EXPECT_EQ(UserInfo::Inst().account.accountExp, exp + 50);
    EXPECT_FALSE(missions.IsRewardGrowth(home, hit));
    OnSend_R_MISSION_GROW_REWARD(home);
    EXPECT_EQ(Code(A_MISSION_GROW_REWARD::id), E_UNKNOWN);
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
        OnSend_R_MISSION_ACHIEVEMENT_REWARD({{{claim.group, uint8_t(claim.step)}}});
        EXPECT_EQ(Code(A_MISSION_ACHIEVEMENT_REWARD::id), claim.code) << claim.group << " " << claim.step;
    }
    OnSend_R_MISSION_ACHIEVEMENT_INFO();
    ASSERT_TRUE(Answered(A_MISSION_ACHIEVEMENT_INFO::id));
    auto& achievement = MissionManager::Inst().achievement;
    EXPECT_EQ(achievement.FindItem(generous, 2)->state(), MissionItem::State::CompleteLock);
    EXPECT_EQ(achievement.FindItem(generous, 3)->state(), MissionItem::State::Unlock);
    EXPECT_EQ(achievement.FindItem(generous, 3)->currentCount, 250);
}

TEST_F(Missions, AGroupStandsAtItsFirstUnpaidStep) {
    using enum MissionItem::State;
    constexpr int generous = 3;  // 20, 200 and 2000 gifts
    auto& achievement = MissionManager::Inst().achievement;
    auto& group = *achievement.FindItem(generous, 1);
    struct {
        int paid, count, step;
        MissionItem::State state;
        std::vector<int> others;  // negative: paid
    } cases[] = {{0, 5, 1, Unlock, {2, 3}},
                 {2, 40, 3, Unlock, {-1, -2}},
                 {2, 40, 3, Unlock, {-1, -2}},
                 {9, 2000, 3, CompleteLock, {-1, -2}},
                 {1, 200, 2, Clear, {-1, 3}}};
    for (auto& [paid, count, step, state, others] : cases) {
        achievement.SetItems({{99, 1, 1}, {generous, uint8_t(paid), count}});
        std::vector<int> seen;
        for (auto* other : group.lstSubItem) seen.push_back(other->isCompleteLock ? -other->step : other->step);
        EXPECT_EQ(std::tuple(group.step, group.currentCount, group.state(), seen),
                  std::tuple(step, count, state, others));
    }
    auto [total, clear, complete] = achievement.GetItemCount();
    EXPECT_EQ(std::tuple(total, clear, complete), std::tuple(int(AchievementTBL::GetDatas().size()), 1, 1));

    EXPECT_THAT(achievement.Nearest(1), ElementsAre(&group)) << "it waits to be paid";
    EXPECT_EQ(achievement.Nearest(9, {MissionType::GiftFriend}).size(), 1u) << "no other counts gifts";
    achievement.SetItems({{generous, 3, 2000}});
    EXPECT_THAT(achievement.Nearest(9, {MissionType::GiftFriend}), IsEmpty()) << "all is paid";
}

TEST_F(Missions, ARefusedClaimCanBeMadeAgain) {
    constexpr int generous = 3;
    auto& achievement = MissionManager::Inst().achievement;
    auto& group = *achievement.FindItem(generous, 1);
    achievement.SetItems({{generous, 0, 250}});
    auto claim = [&] {
        OnSend_R_MISSION_ACHIEVEMENT_REWARD({{{generous, 1}}});
        achievement.BeginClaim(group);
        return Code(A_MISSION_ACHIEVEMENT_REWARD::id);
    };
    EXPECT_EQ(claim(), E_UNKNOWN);
    EXPECT_EQ(std::pair(group.step, group.state()), std::pair(1, MissionItem::State::Clear));
    Did(MissionType::GiftFriend, 250);
    EXPECT_EQ(claim(), S_SUCCESS);
    EXPECT_EQ(std::pair(group.step, group.state()), std::pair(2, MissionItem::State::Clear)) << "the count goes on";
}

TEST_F(Missions, AchievementsClimbWithoutGapsAndLeadSomewhere) {
    for (auto& row : AchievementTBL::GetDatas()) {
        EXPECT_TRUE(MissionManager::Inst().achievement.FindItem(row.group, row.step)) << row.TID << " is on no tab";
        EXPECT_LT(row.group, 256) << "an alarm names it in one byte";
        EXPECT_GT(row.linkType, 0) << row.TID;
        if (row.step == 1) continue;
        auto before = AchievementTBL::GetData(row.group, row.step - 1);
        ASSERT_TRUE(before) << row.TID;
        EXPECT_EQ(std::pair(before->type, before->typeValue), std::pair(row.type, row.typeValue)) << row.TID;
        EXPECT_LT(before->countMax, row.countMax) << row.TID;
    }
}

TEST_F(Missions, APageOfTheHallOfFameTakesTurnsAmongItsKinds) {
    auto& hof = MissionManager::Inst().hof;
    EXPECT_THAT(hof.GetSubCategoryStrings(0),
                ElementsAre("Games", "Batting", "Pitching", "Running", "Cups and rankers"));
    std::vector<std::string> records;
    for (auto* item : hof.GetAllItemsWithPingPong(0)) records.push_back(item->subTitle);
    EXPECT_THAT(records, ElementsAre("Played", "Hits", "Strikeouts", "Runs scored", "Matches won in cups", "Wins",
                                     "Home runs", "Games against rankers"));
    EXPECT_FALSE(hof.GetCategory({}));
    EXPECT_FALSE(hof.GetCategory({0, 5}));
}

TEST_F(Missions, TheHallOfFameShowsTheBestAndOneself) {
    constexpr int everyday = 101, friends = 102, generous = 3;
    Did(MissionType::GiftFriend, 7);
    store.Run("INSERT INTO account (id, login, token, name) VALUES (900, 'lee', '', 'Lee')");
    store.Run("INSERT INTO deed (account, type, value, day, count) VALUES (900, ?, 0, 1, 7000)",
              int(MissionType::GiftFriend));
    OnSend_R_HOF_INFO_RECURSION({everyday, friends}, Hof::RecordType::Total);
    ASSERT_TRUE(Answered(A_MISSION_HOF_MY_INFO::id));
    auto& record = *MissionManager::Inst().hof.Find(generous);
    EXPECT_EQ(record.accountName, "Lee");
    EXPECT_EQ(record.record, 7000);
    EXPECT_EQ(record.myTotalRecord, 7);
    EXPECT_EQ(record.mySeasonRecord, 0);
    OnSend_R_HOF_INFO_RECURSION({friends}, Hof::RecordType::PrevSeason);
    EXPECT_TRUE(Answered(A_MISSION_HOF::id));
    EXPECT_GT(record.accountID, Service::Neighbours::firstAccount) << "only neighbours gave any last month";
    EXPECT_EQ(record.myTotalRecord, 7);
    EXPECT_FALSE(Packet::IsLock(R_MISSION_HOF_MY_INFO::id)) << "his own are asked for once";
}

TEST_F(Missions, TheGameWaitsForTheWholeHallOfFame) {
    auto waiting = MainUI::Open<UIBase>(UI::Waiting, false);
    OnSend_R_HOF_INFO_RECURSION({101, 102, 201}, Hof::RecordType::Total);
    for (int answers = 0; answers < 3; ++answers) {
        ASSERT_TRUE(Answered(A_MISSION_HOF::id));
        EXPECT_TRUE(waiting->isActive()) << answers;
    }
    ASSERT_TRUE(Answered(A_MISSION_HOF_MY_INFO::id));
    EXPECT_FALSE(waiting->isActive());

    auto wait = [&](int frames) {
        ShowWaiting(true);
        for (int i = 0; i < frames; ++i) Stage::Frame(0.1);
        const bool isSeen = waiting->object().GetBelow<Text>()->isShown();
        ShowWaiting(false);
        return isSeen;
    };
    EXPECT_TRUE(wait(15));
    EXPECT_FALSE(wait(5)) << "a short one isn't seen, as ever";

    store.Run("DROP TABLE deed");
    OnSend_R_HOF_INFO_RECURSION({101, 102}, Hof::RecordType::Total);
    EXPECT_EQ(Code(A_MISSION_HOF::id), E_SYSTEM_ERROR_DB);
    EXPECT_FALSE(waiting->isActive());
    EXPECT_EQ(Told().size(), 1);
}

TEST_F(Missions, RewardsAreReadByTheSlotsThatTheGameHolds) {
    constexpr int gold = 1, gems = 2;
    Hear(Net::A_MISSION_REPEATED_INFO{1, 100, {{2, 70, fullDay, 9, 3}, {1, 71, gifts, 1, 1}}});
    EXPECT_NEAR(MissionManager::Inst().repeatedMission.dailyResetExpire.totalSeconds(), 105, 1);
    OnSend_R_MAILITEM_LIST(1, 1);  // while that is under way, the game can't open the letters with the rewards
    Hear(Net::A_MISSION_REPEATED_RECV_REWARD{1, {{70}, {71}}, 0, {{gems, 11}, {gold, 100}, {gold, 23}}});
    EXPECT_THAT(Told(), ElementsAre(testing::AllOf(HasSubstr("11"), HasSubstr("123"))));
    Hear(Net::A_MISSION_REPEATED_RECV_REWARD{1, {{9}, {71}}, 0, {{gems, 11}, {gold, 23}}});
    EXPECT_THAT(Told(), ElementsAre("Well done! Your reward is in the mail.")) << "whose gems would they be?";
    Hear(Net::A_MISSION_REPEATED_RECV_REWARD{1});
    EXPECT_THAT(Told(), ElementsAre("There was nothing to win this time."));
    Hear(Net::A_MISSION_REPEATED_INFO{1, 100});
    EXPECT_TRUE(MissionManager::Inst().repeatedMission.missionList.empty());
}

TEST_F(Missions, WhatIsDoneRingsUnlessItIsLocked) {
    OpenAlarmBox();
    auto rings = [&](const auto& event) {
        AlarmBoxUI::instance()->SetActive(false);
        Hear(event, false);
        return AlarmBoxUI::instance()->isActive();
    };
    auto& locks = *DataCenter::Inst::contentsLockMgr;
    locks.lstLockData.clear();
    EXPECT_FALSE(rings(Net::E_MISSION_REPEATED_CLEAR{{999}}));
    EXPECT_FALSE(rings(Net::E_MISSION_ACHIEVEMENT_CLEAR{{{99, 0}, {3, 0}}})) << "the first one decides";
    EXPECT_FALSE(rings(Net::E_MISSION_GROW_PROGRESS{{1, 101, 0}}));
    for (bool isLocked : {false, true}) {
        if (isLocked) locks.Merge(90050000, "Closed");
        EXPECT_NE(rings(Net::E_MISSION_REPEATED_CLEAR{{lookIn}}), isLocked);
        EXPECT_NE(rings(Net::E_MISSION_ACHIEVEMENT_CLEAR{{{3, 0}}}), isLocked);
        EXPECT_NE(rings(Net::E_MISSION_GROW_PROGRESS{{1, isLocked ? 102 : 101, 1, 1}}), isLocked);
    }
    EXPECT_TRUE(MissionManager::Inst().IsRewardGrowth(1, 101)) << "what came while it was locked changed nothing";
}

TEST_F(Missions, WhatCameBeforeTheMissionThatIsToldIsDone) {
    auto& book = MissionManager::Inst().growthMission;
    auto states = [&] {
        std::vector<GrowthState> states;
        for (auto& step : book.Find(2)->lst) states.push_back(step.state);
        return states;
    };
    using enum GrowthState;
    EXPECT_THAT(states(), ElementsAre(Doing, Lock, Lock, Lock, Lock, Lock, Lock));
    Hear(Net::E_MISSION_GROW_PROGRESS{{2, 202, 0, 0, 1}}, false);
    EXPECT_THAT(states(), ElementsAre(Complete, Doing, Lock, Lock, Lock, Lock, Lock));
    Hear(Net::E_MISSION_GROW_PROGRESS{{2, 207, 99, 1, 1}}, false);
    EXPECT_TRUE(book.Find(2)->isSeasonClear);
    EXPECT_FALSE(book.isAllClear);
    Hear(Net::E_MISSION_GROW_PROGRESS{{1, 106, 1, 1, 1}}, false);
    Hear(Net::E_MISSION_GROW_PROGRESS{{3, 302, 3, 1, 1}}, false);
    Hear(Net::E_MISSION_GROW_PROGRESS{{4, 402, 1, 1, 1}}, false);
    Hear(Net::E_MISSION_GROW_PROGRESS{{5, 502, 3, 1, 1}}, false);
    Hear(Net::E_MISSION_GROW_PROGRESS{{6, 602, 1, 1, 1}}, false);
    EXPECT_TRUE(book.isAllClear);

    net.Initialize();
    ASSERT_TRUE(Enter("lee"));
    EXPECT_THAT(states(), ElementsAre(Doing, Lock, Lock, Lock, Lock, Lock, Lock)) << "somebody else begins anew";
}

// The texts on each page of the reward box, which is left as a patient player would.
static std::vector<std::string> RewardsShown() {
    std::vector<std::string> pages;
    while (RewardEffectBoxUI::IsActive()) {
        auto& box = MainUI::GetUI(UI::RewardEffectBoxUI)->object();
        auto& page = pages.emplace_back();
        for (auto& text : box.GetAllBelow<Text>())
            if (text->object().isShown()) page += text->GetText() + " | ";
        auto steps = box.GetAllBelow<RewardStepUI>();
        (*std::ranges::find_if(steps, [](auto& step) { return step->isActive(); }))->onClickTouch();
    }
    return pages;
}

TEST_F(Missions, AGrowthRewardShowsExperienceLevelRewardAndWhatOpensOnPagesOfTheirOwn) {
    UserLevelTBL::Inst().LoadText("1,40,0,0,0,0,0\n2,100,2,7,0,0,0\n3,100,0,0,0,0,0\n");
    DataCenter::Inst::contentsLockMgr->Initialize();
    DataCenter::Inst::contentsLockMgr->Merge(90050000, "Closed for everybody");
    Did(MissionType::PlayMatch, 1, 1);
    int before = letters();
    OnSend_R_MISSION_GROW_REWARD(1);
    ASSERT_TRUE(Answered(A_MISSION_GROW_REWARD::id));
    EXPECT_THAT(RewardsShown(),
                ElementsAre(HasSubstr("experience"), testing::AllOf(HasSubstr("Level up!"), HasSubstr("7 gems")),
                            testing::AllOf(HasSubstr("First day 1"), HasSubstr("1,000")),
                            HasSubstr(AppString::GetString(Texts::youCanNowPlayTodaysGames))));
    EXPECT_EQ(letters(), before + 2) << "the mission's reward, and the level's";
}
