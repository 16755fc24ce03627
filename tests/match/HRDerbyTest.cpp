#include "facts/season/events/HRDerby.h"

#include "facts/season/events/DerbyTurn.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "match/data/Team.h"
#include "match/derby/DerbyOpponent.h"
#include "match/derby/DerbyTrial.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/loading/RescLoader.h"
#include "runtime/object/Stage.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/DerbyDuel.h"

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
    EXPECT_EQ(derby.rounds.GetRounds(1, true).size(), 1u);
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

// 60 s and 20 in a replay, 5 more for 135 m; a swing costs 12 of 100, a pitch let go restores 20 and 1 to 9 by power.
struct DerbyTurnTest : HRDerbyTest {
    void SetUp() override {
        HRDerbyTest::SetUp();
        SeasonHomerunDefineTBL::Inst().LoadText("60,20,135,5,100,12,20,9,8,7,6,5,4,3,2,1,45,45,3,0,100\n");
    }
    HRDerbyPlayerEx& Slugger() { return *derby.GetPlayerRound()->GetUserPlayer(); }
};

TEST_F(DerbyTurnTest, ASideHasItsTimeAndALongHomeRunAddsToIt) {
    HRDerbyPlayerEx& side = Slugger();
    for (auto [isReplay, seconds] : {std::pair(false, 60.f), std::pair(true, 20.f)}) {
        DerbyTurn turn(side, isReplay);
        EXPECT_EQ(side.remainTime, seconds);
        turn.Pass(seconds - 1);
        EXPECT_FALSE(turn.HomeRun(134.9f));
        EXPECT_EQ(side.remainTime, 1);
        EXPECT_TRUE(turn.HomeRun(135));
        EXPECT_EQ(side.remainTime, 6);
        turn.Pass(7);
        EXPECT_TRUE(turn.isOver());
    }
    EXPECT_EQ(std::pair(side.totalCount, side.maxDistance), std::pair(4, 135.f)) << "a replay adds to the duel";
}

TEST_F(DerbyTurnTest, SwingsTireAndAPitchLetGoRestoresTheStrongSooner) {
    HRDerbyPlayerEx& side = Slugger();
    for (auto [power, restored] : {std::pair(100, 29), {91, 29}, {90, 28}, {71, 27}, {70, 26}, {45, 24}, {120, 29}}) {
        side.player->player->baseStatus()->Set(power);
        DerbyTurn turn(side, false);
        EXPECT_FLOAT_EQ(turn.Power(), 1);
        for (int swing = 0; swing < 9; ++swing) turn.Swing();
        EXPECT_FLOAT_EQ(turn.Power(), 0.7f);
        turn.LetGo();
        EXPECT_EQ(side.concentrate, float(restored)) << power;
    }
}

TEST_F(DerbyTurnTest, ReckonedDuelsAreDecidedAndAlikeForOneSeed) {
    auto play = [&](uint64_t seed) {
        HRDerbyRound& duel = *derby.rounds.GetRound(1, 1);
        derby.seed = seed;
        duel.awayPlayer->Reset(), duel.homePlayer->Reset();
        ReckonDuel(derby, duel);
        EXPECT_FALSE(duel.isDraw());
        return std::pair(duel.awayPlayer->totalCount, duel.homePlayer->totalCount);
    };
    std::set<std::pair<int, int>> seen;
    for (uint64_t seed = 1; seed <= 30; ++seed) {
        const auto result = play(seed);
        EXPECT_EQ(play(seed), result);
        seen.insert(result);
    }
    EXPECT_GT(seen.size(), 10u);
}

namespace {
// The player's own duel, without a window. He is ready whenever he is asked, and never swings.
struct DerbyAtThePlate : MatchTest {
    void SetUp() override {
        auto match = DescribeDerbyTrial(3);
        duel = match->hrDerby->GetPlayerRound();
        derby = match->hrDerby;
        Instance::Initialize(match, {}, false);
        Instance::Loading();
        Instance::LoadMatch01();
    }
    void TearDown() override {
        Instance::Destroy();
        Stage::Clear();
        MatchTest::TearDown();
    }
    GameStateType State() { return Instance::gameMgr->GetGameState(); }
    void StepTo(GameStateType state) {
        constexpr int mostSteps = 20'000;
        for (int step = 0; step < mostSteps && State() != state; ++step) Instance::FixedUpdate();
        ASSERT_EQ(State(), state);
    }
    void BatUntil(GameStateType state) {
        StepTo(GameStateType::Ready2Hit);
        Instance::gameInterface().OnBatterReady();
        StepTo(state);
    }

    Shared<HRDerby> derby;
    HRDerbyRound* duel = nullptr;
};
}  // namespace

TEST_F(DerbyAtThePlate, WhoHasHitFewerLosesWhenHisTimeIsUp) {
    EXPECT_GT(duel->GetAIPlayer()->totalCount, 0) << "he has batted already";
    EXPECT_EQ(duel->GetUserPlayer()->remainTime, 60);
    int reports = 0;
    Instance::dataMgr->reportEnd = [&reports] { ++reports; };
    BatUntil(GameStateType::GameEnd);
    EXPECT_EQ(reports, 1) << "it counts although he doesn't wait for the end of the cheer";
    EXPECT_EQ(duel->GetUserPlayer()->remainTime, 0);
    EXPECT_EQ(duel->GetUserPlayer()->totalCount, 0);
    EXPECT_TRUE(derby->rounds.RoundFinish(1));
    EXPECT_EQ(duel->GetWinner(), duel->GetAIPlayer());
}

TEST_F(DerbyAtThePlate, TheFirstHomeRunTooManyEndsIt) {
    StepTo(GameStateType::Ready2Hit);
    duel->GetUserPlayer()->totalCount = duel->GetAIPlayer()->totalCount + 1;
    Instance::gameInterface().OnBatterReady();
    StepTo(GameStateType::GameEnd);
    EXPECT_GT(duel->GetUserPlayer()->remainTime, 50);
}

TEST_F(DerbyAtThePlate, ALevelDuelGoesOnForTwentySeconds) {
    StepTo(GameStateType::Ready2Hit);
    duel->GetUserPlayer()->totalCount = duel->GetAIPlayer()->totalCount;
    Instance::gameInterface().OnBatterReady();
    StepTo(GameStateType::TurnEnd);
    StepTo(GameStateType::Ready2Hit);
    EXPECT_EQ(duel->GetUserPlayer()->remainTime, 20);
    EXPECT_GE(duel->GetAIPlayer()->totalCount, duel->GetUserPlayer()->totalCount);
}

struct DerbyTurnOfSeed : MatchTest {};

TEST_F(DerbyTurnOfSeed, IsAlwaysTheSame) {
    const std::string turn = PlayDerbyTurn(3, 0, 60);
    EXPECT_EQ(PlayDerbyTurn(3, 0, 60), turn);
    EXPECT_NE(PlayDerbyTurn(4, 0, 60), turn);
}
