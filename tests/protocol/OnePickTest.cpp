#include "facts/today/OnePickTables.h"
#include "net/Request.h"
#include "protocol/packets/OnePickPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/today/OnePick.h"
#include "protocol/today/Today.h"
#include "service/server/Day.h"
#include "service/today/BoxScore.h"
#include "service/today/OnePick.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
// Time goes as the test says: the 26th of May 2026 is a Tuesday.
struct OnePicks : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        Go(26, 12);
    }
    void Go(int day, int hour, int minute = 0) {
        Clock::SetUtcNow((DateTime::Of(2026, 5, 1, hour, minute) + TimeSpan::FromDays(day - 1)).toUtc());
    }
    Today::TodayModeData& players() { return DataCenter::Inst::todayMgr->common; }
    Today::Position1PickData& picks() { return DataCenter::Inst::todayMgr->pick; }

    void Load() {
        OnSend_R_TODAY_LIVE_TIME_STATUS();
        ASSERT_EQ(Code(A_TODAY_LIVE_TIME_STATUS::id), S_SUCCESS);
        OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_LIST();
        ASSERT_EQ(Code(A_TODAY_LIVE_ONE_PICK_PLAYER_LIST::id), S_SUCCESS);
        OnSend_R_TODAY_LIVE_ONE_PICK_MAIN();
        ASSERT_EQ(Code(A_TODAY_LIVE_ONE_PICK_MAIN::id), S_SUCCESS);
    }
    Net::ReturnCode Pick(int playerTID) {
        OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(playerTID);
        return Code(A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE::id);
    }
    int Best(size_t place = 0) { return players().recommendList.at(place).playerTID; }
    // Of the best those who play tomorrow too: no starter does.
    int BestOfBothDays(size_t place) {
        std::vector<int> found;
        for (auto& player : players().recommendList)
            if (Service::OnePick::PlayersOf(Service::Day::Today() + 1).contains(player.playerTID))
                found.push_back(player.playerTID);
        return found.at(place);
    }
    int Letters() { return *store.Value<int>("SELECT count(*) FROM letter"); }
};
}  // namespace

TEST_F(OnePicks, OnlyWhoPlaysTodayCanBePickedUntilTheFirstPitch) {
    Load();
    ASSERT_EQ(players().dicLastDay.size(), 100);
    ASSERT_EQ(players().choiceList.size(), 7);
    EXPECT_EQ(players().recommendList.size(), 9);
    EXPECT_GT(players().recommendList[0].point, 0);
    EXPECT_GT(picks().totalPickCount, 0) << "the neighbours";

    const int first = BestOfBothDays(0), second = BestOfBothDays(1);
    EXPECT_EQ(Pick(first), S_SUCCESS);
    EXPECT_EQ(Pick(second), S_SUCCESS) << "he may think again";
    EXPECT_EQ(Pick(4711), E_TODAYMODE_NOT_SELECTABLE_PLAYER);
    EXPECT_EQ(players().todayChoice.playerTID, second);
    EXPECT_EQ(players().choiceList[1].playerTID, second);
    Go(26, 21, 30);
    EXPECT_EQ(Pick(first), E_TODAYMODE_NOT_TIME_TO_CHOOSE);

    Go(27, 12);
    Load();
    EXPECT_EQ(Pick(second), E_TODAYMODE_DO_NOT_DUPLICATE_PLAYER) << "once a week";
    EXPECT_EQ(Pick(first), S_SUCCESS);
}

TEST_F(OnePicks, PointsComeWithTheSettlementAndMakeARanking) {
    Load();
    const int picked = Best();
    ASSERT_EQ(Pick(picked), S_SUCCESS);
    for (auto [day, hour] : {std::pair(26, 23), {27, 0}}) {
        Go(day, hour, 1);
        Load();
        EXPECT_EQ(picks().userPoint, 0) << "nothing is told before its time";
        EXPECT_EQ(picks().userRank, 0);
    }
    Go(27, 12);
    Load();
    auto& lines = Service::League::BoxScores(Service::Day::Today() - 1);
    const int points = std::ranges::find(lines, picked, &Service::League::BoxLine::playerTID)->points;
    EXPECT_EQ(picks().userPoint, points);
    EXPECT_GT(picks().userRank, 0);

    using Ranking = A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING;
    std::vector<Ranking::Row> ranking;
    Ask<Ranking>(R_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING(), [&](auto& answer) { ranking = answer.rows; });
    ASSERT_EQ(Code(Ranking::id), S_SUCCESS);
    ASSERT_GT(ranking.size(), 20);
    for (size_t i = 1; i < ranking.size(); ++i) EXPECT_GE(ranking[i - 1].userPoint, ranking[i].userPoint);
    auto row = std::ranges::find(ranking, UserInfo::Inst().accountID(), &Ranking::Row::userID);
    ASSERT_NE(row, ranking.end());
    EXPECT_EQ(row->userRank, picks().userRank);
    EXPECT_EQ(row->userPoint, points);
}

TEST_F(OnePicks, SundaysPickStaysUntilItIsCounted) {
    Go(31, 12);
    Load();
    const int picked = Best(), week = DataCenter::Inst::todayMgr->state.currentWeekNo;
    ASSERT_EQ(Pick(picked), S_SUCCESS);
    Go(32, 0, 5);
    Load();
    EXPECT_EQ(players().todayChoice.playerTID, picked);
    EXPECT_EQ(players().choiceList.back().playerTID, picked);
    EXPECT_EQ(DataCenter::Inst::todayMgr->state.currentWeekNo, week);
    EXPECT_EQ(Letters(), 0);
    Go(32, 0, 11);
    Load();
    EXPECT_EQ(players().todayChoice.playerTID, 0);
    EXPECT_EQ(DataCenter::Inst::todayMgr->state.currentWeekNo, week + 1);
    EXPECT_TRUE(Until([&] { return picks().weeklyResults.size() == 1; }));
    EXPECT_EQ(picks().weeklyResults.at(0).playWeek, week);
}

TEST_F(OnePicks, AWeekPaysOnceHoweverLateItIsHeardOf) {
    Load();
    ASSERT_EQ(Pick(Best()), S_SUCCESS);
    Go(33, 12);
    Load();
    ASSERT_EQ(Pick(Best()), S_SUCCESS);
    ASSERT_EQ(picks().weeklyResults.size(), 1) << "the week before";
    const int paid = Letters();
    EXPECT_EQ(paid, 1);

    // A month without the service. The lobby pays already, today's games tell of it.
    Go(70, 12);
    OnSend_R_MAINSCENE_DAILY_ONE_PICK();
    ASSERT_EQ(Code(A_MAINSCENE_DAILY_ONE_PICK::id), S_SUCCESS);
    EXPECT_EQ(Letters(), paid + 1);
    EXPECT_EQ(picks().weeklyResults.size(), 1);
    for (int again = 0; again < 2; ++again) {
        Load();
        EXPECT_EQ(Letters(), paid + 1);
        EXPECT_TRUE(Until([&] { return picks().weeklyResults.size() == 2; }));
    }
    auto& week = picks().weeklyResults.back();
    EXPECT_EQ(week.playerList.size(), 7);
    EXPECT_EQ(week.playerList[1].pickDate.Text("MM-dd"), "06-02");
    auto reward = TodayModePickRewardTBL::GetDataSection(week.rank);
    ASSERT_TRUE(reward);
    EXPECT_EQ(week.rewardTID, reward->rewardItemTID);
}

TEST_F(OnePicks, WhoHasHeardResultsCantGoBackWithTheClock) {
    Load();
    const int best = Best();
    Go(27, 12);
    Load();
    Go(26, 12);
    EXPECT_EQ(Pick(best), E_TODAYMODE_NOT_TIME_TO_CHOOSE);
    Go(27, 12);
    EXPECT_EQ(Pick(best), S_SUCCESS);
}
