#include "facts/season/events/HRDerby.h"

#include "match/data/Team.h"
#include "match/derby/DerbyOpponent.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "tests/match/MatchFixture.h"

using namespace Match;

namespace {
// Four of the visitors, of whom the user plays the first: 0 meets 1 and 2 meets 3.
struct HRDerbyTest : MatchTest {
    void SetUp() override {
        TakeUp();
        derby.rounds.AddRound(1, 0, 0, 1);
        derby.rounds.AddRound(1, 1, 2, 3);
        derby.rounds.AddRound(2, 0, 0, 1);
        for (int number = 0; number < 4; number++) {
            auto card = Instance::gameMgr->awayTeam->FindBatterByIndex(number)->playerBase;
            ASSERT_TRUE(derby.rounds.SetPlayer(derby.players.AddPlayer({card, number, 0, number == 0})));
        }
    }
    HRDerbyRound& Hit(int noRound, int index, int away, int home) {
        HRDerbyRound& pairing = *derby.rounds.GetRound(noRound, index);
        pairing.awayPlayer->AddHomerun(away, 120, 0, 0);
        pairing.homePlayer->AddHomerun(home, 130, 0, 0);
        return pairing;
    }

    HRDerby derby{2};
};
}  // namespace

TEST_F(HRDerbyTest, TheWinnersMeetInTheFinal) {
    const HRDerbyRound& first = Hit(1, 0, 5, 3);
    Hit(1, 1, 1, 2);
    EXPECT_EQ(derby.GetOtherRounds().size(), 1u);
    EXPECT_FALSE(derby.isRoundEnd());
    ASSERT_TRUE(derby.rounds.RoundFinish(1));
    EXPECT_TRUE(derby.isRoundEnd());
    EXPECT_EQ(std::pair(first.awayPlayer->result, first.homePlayer->result), std::pair(2, -2));
    EXPECT_EQ(derby.rounds.FindRound(2, 0, 3), derby.GetPlayerRound(2));

    const HRDerbyRound& last = Hit(2, 0, 3, 0);
    EXPECT_EQ(last.awayPlayer->sumTotalCount(), 8);
    EXPECT_TRUE(derby.rounds.RoundFinish(2));
    EXPECT_EQ(last.awayPlayer->sumTotalCount(), 8);
    EXPECT_EQ(derby.players.FindUserControlPlayer()->result, 2);
}

TEST_F(HRDerbyTest, ADrawHoldsUpTheRoundHoweverFarTheBallsFlew) {
    EXPECT_TRUE(Hit(1, 0, 4, 4).isDraw());
    const HRDerbyRound& second = Hit(1, 1, 1, 0);
    EXPECT_FALSE(derby.rounds.RoundFinish(1));
    EXPECT_FALSE(second.isResult);
    EXPECT_FALSE(derby.rounds.GetRoundWinner(1, 0));
}

TEST_F(HRDerbyTest, CombosAndPointsAddUp) {
    HRDerbyPlayerEx& own = *derby.GetPlayerRound()->GetUserPlayer();
    for (int i = 0; i < 2; i++) own.AddHomerun(1, 125, 10, 1);
    EXPECT_EQ(std::tuple(own.totalCount, own.maxCombo, own.maxPoint, own.maxDistance), std::tuple(2, 2, 20, 125.f));
}

TEST_F(HRDerbyTest, ItKnowsTheLastRoundThatWasCompleted) {
    derby.info.Reset(HRDerbyStatus::Playing, 1, false, 0);
    EXPECT_EQ(derby.GetRoundNumber(), 1);
    derby.info.Reset(HRDerbyStatus::Ending);
    EXPECT_EQ(derby.GetRoundNumber(), 2);
    derby.info.SetRoundIndex(3);
    EXPECT_EQ(derby.GetRoundNumber(), 2);
    EXPECT_EQ(HRDerby(3).players.FindUserControlPlayerID(), -1);
}

TEST_F(HRDerbyTest, TheUsersOpponentLeadsOffForTheHomeSide) {
    EXPECT_FALSE(AdjustAIPlayer(derby, Instance::gameMgr.get(), 2));
    ASSERT_TRUE(AdjustAIPlayer(derby, Instance::gameMgr.get(), 1));
    EXPECT_EQ(Instance::gameMgr->homeTeam->FindBatterByIndex(0)->cardTID(), derby.players.GetPlayer(1)->cardTID());
}
