#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/ChallengeTables.h"
#include "facts/challenge/ChallengeUtility.h"
#include "protocol/packets/ChallengePackets.h"
#include "tests/protocol/Player.h"
#include "texts/ChallengeScene.h"

using Challenge::WeekDay;

namespace {
// What the game makes of the answers.
struct ChallengeAnswers : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ChallengeManager::Inst().Initialize();
    }
    Challenge::Weeks& state() { return ChallengeManager::Inst().weeks; }

    static Net::A_RANKBREAKER_LIST List(int season, WeekDay today) {
        Net::A_RANKBREAKER_LIST list{.seasonNo = season, .remainStartSecond = -100, .todayWeekDay = +today};
        for (int day : {2, 1, 3}) {
            auto& ranker = list.rankers.emplace_back();
            ranker.rankerUID = season * 10 + day;
            ranker.user.accountName = "Kim";
            ranker.day = {.weekDay = day, .goalType = 1, .remainSeconds = 60, .clearPoint = 100, .totalPoint = 40};
        }
        return list;
    }
};
}  // namespace

TEST_F(ChallengeAnswers, ASeasonKeepsItsRankersAndOnlyTheirDaysGoOn) {
    Hear(List(7, WeekDay::Fri));
    EXPECT_EQ(state().season.lstRanker[0]->weekDay, WeekDay::Thu);
    EXPECT_EQ(state().todayRankerUID(), 72);
    auto later = List(7, WeekDay::Sat);
    later.rankers[0].user.accountName = "Lee";
    later.rankers[0].day.totalPoint = 100;
    later.own = {{72, 30, 2, 5}, {99, 1, 1, 1}};
    Hear(later);
    EXPECT_EQ(state().season.GetRanker(72)->accountName, "Kim");
    EXPECT_TRUE(state().season.GetMission(72)->isClear());
    EXPECT_EQ(state().season.GetMission(72)->myRank, 5);
    Hear(List(8, WeekDay::Wed));
    EXPECT_FALSE(state().season.GetRanker(72));
    EXPECT_EQ(state().todayRankerUID(), 0);
}

TEST_F(ChallengeAnswers, ARankingIsAskedForWhenItCanHaveChanged) {
    Hear(List(7, WeekDay::Fri));
    EXPECT_FALSE(state().CheckMissionRanking(99, true)) << "nobody";
    EXPECT_TRUE(state().CheckMissionRanking(73, true)) << "his day is still to come";
    EXPECT_FALSE(state().CheckMissionRanking(72, true));
    EXPECT_TRUE(state().CheckMissionRanking(72, false)) << "he has no rank of his own";
    Hear(Net::A_RANKBREAKER_RANKINGLIST{72, 1, {{5, 10, 2}, {6, 12, 1}, {7, 10, 2}}});
    EXPECT_TRUE(state().CheckMissionRanking(72, true));
    const auto& top = state().season.GetMission(72)->GetRankers(true);
    EXPECT_EQ(std::vector({top[0].accountID, top[1].accountID, top[2].accountID}), std::vector({6, 7, 5}));
    Net::Result late;
    auto& answers = DataGlobalProtocol::Received(Net::A_RANKBREAKER_RANKINGLIST::id);
    const int page = answers.Add([&](const Net::Result& result) { late = result; });
    Hear(Net::A_RANKBREAKER_RANKINGLIST{99, 1, {{5, 10, 2}}});
    answers.Remove(page);
    EXPECT_FALSE(late.isOK()) << "his season is over";
}

TEST_F(ChallengeAnswers, DaysWaitUntilTheyAreShown) {
    Hear(Net::E_RANKBREAKER_REWARD{.seasonNo = 7, .clearPoint = 10, .totalPoint = 10, .rewards = {{2, {1, 500}}}},
         false);
    Hear(Net::E_RANKBREAKER_REWARD{.isRanker = true, .seasonNo = 8, .clearPoint = 10, .totalPoint = 9}, false);
    auto first = state().TakeDayReward();
    EXPECT_TRUE(first->isClear());
    EXPECT_EQ(first->FindReward(Challenge::DayReward::Type::Clear).item.itemCount, 500);
    EXPECT_FALSE(first->FindReward(Challenge::DayReward::Type::Challenger).item.isValid());
    EXPECT_FALSE(state().TakeDayReward()->isClear());
    EXPECT_FALSE(state().TakeDayReward());
}

TEST(ChallengeTables, SectionsOfRewardsAreInOrder) {
    auto& table = RankBreakerContributeRewardTBL::Inst();
    table.LoadText("1,7,11,20,1,200\n2,8,1,5,1,50\n3,7,1,10,1,100\n4,7,21,99,1,300\n");
    auto group = table.GetData(7);
    EXPECT_EQ(group->TryGetReward(15)->itemCount, 200);
    EXPECT_EQ(group->TryGetReward(100), nullptr);
    std::vector<std::pair<int, bool>> sections;
    for (auto& section : group->lstReward) sections.emplace_back(section.to, section.isLast);
    EXPECT_EQ(sections, (std::vector<std::pair<int, bool>>{{10, false}, {20, false}, {99, true}}));
    EXPECT_TRUE(table.GetData(8)->lstReward[0].isLast);
    EXPECT_EQ(table.GetData(9), nullptr);
    table.Destroy();
}

TEST(ChallengeTables, RankersAndDaysHaveTheirWords) {
    RankBreakerStandardTBL::Inst().Destroy();
    EXPECT_EQ(Challenge::GetRankerRankString(3, 120), "3, 120");
    EXPECT_EQ(Challenge::GetWeekDayFullNameID(WeekDay::None), 0);
    EXPECT_EQ(Challenge::GetWeekDayFullNameID(WeekDay::Wed), Texts::wednesday);
    EXPECT_EQ(Challenge::GetWeekDayShortNameID(WeekDay::Thu), Texts::thu);
}
