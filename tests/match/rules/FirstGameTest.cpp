#include "match/rules/FirstGame.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameModule.h"
#include "match/rules/RuleValues.h"
#include "runtime/base/Clock.h"
#include "tests/match/MatchFixture.h"

using namespace Match;

struct FirstGameTest : MatchTest {
    void TearDown() override {
        DataCenter::Inst::quickMatchMgr = {};
        MatchTest::TearDown();
    }
};

// The computer's pitcher throws down the middle for the newcomer. In his next game he does so until the newcomer's side
// leads: then a swing in time is worth less, so that the game stays close.
TEST_F(FirstGameTest, IsGentleWhileTheNewcomerIsntAhead) {
    game.emplace(Exhibition{.isAwayUser = true, .stadiumTID = 200004, .seed = 1}, Standing{.inning = 9});
    auto groovesIt = [] { return Value(PitchAI::PITCHER_CENTERPITCH) > 0; };
    auto helpInTime = [] { return Value(PitchAI::USER_SWING_IN_TIME); };
    EXPECT_FALSE(groovesIt());

    DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
    auto& newcomer = *DataCenter::Inst::quickMatchMgr;
    newcomer.isFirstGame = true;
    EXPECT_TRUE(groovesIt());
    const float kindly = helpInTime();

    newcomer.isFirstGame = false, newcomer.isSecondGame = true;
    EXPECT_TRUE(groovesIt());
    Instance::gameInfo().AddScore(3);
    EXPECT_FALSE(groovesIt());
    EXPECT_LT(helpInTime(), kindly);
    Instance::gameInfo().AddScore(3, InningType::Bottom);
    EXPECT_TRUE(groovesIt());
    EXPECT_EQ(helpInTime(), kindly);

    Instance::gameInfo().SetInningType(InningType::Bottom);
    EXPECT_FALSE(groovesIt());  // his own pitcher throws as ever
}

// He bats first, and whatever the computer plays for him, he bats last.
TEST_F(FirstGameTest, IsWonOrLostAtBat) {
    using enum GameStateType;
    auto data = Exhibition{.module = PlayModuleType::SinglePlay, .isHomeUser = true, .stadiumTID = 200004}.Describe();
    data->setInfo.playStyle = PlayStyle::Attack;
    data->setInfo.startInning = 9;
    FirstGame::SetStage(*data->gameLoader);
    DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
    DataCenter::Inst::quickMatchMgr->isFirstGame = true;
    game.emplace(Exhibition());  // it clears up afterwards
    Instance::Initialize(data, {}, false);
    Instance::Loading();
    Instance::LoadMatch01();
    auto stepToHisTurn = [] {
        const GameManager& match = *Instance::gameMgr;
        double seconds = 0;
        while (match.GetGameState() != Ready2Hit || !match.isManualGame()) {
            Instance::FixedUpdate();
            seconds += Clock::step / Clock::TimeScale();
        }
        return seconds;
    };
    stepToHisTurn();
    EXPECT_TRUE(Instance::attackTeam().isMyTeam());
    EXPECT_EQ(Instance::gameInfo().inning(), 9);

    Instance::gameInfo().SetOutCount(3);
    Instance::gameMgr->SetGameState(ChangeInning, true);
    EXPECT_LT(stepToHisTurn(), 20) << "the other half is told, not watched";
    EXPECT_TRUE(Instance::attackTeam().isMyTeam());
    EXPECT_EQ(Instance::gameInfo().inning(), 10);
    Clock::SetTimeScale(1);
}

// The half that auto play finishes for him. Who has lost sees the score at once.
TEST_F(FirstGameTest, AWinIsCelebratedAlsoAfterAutoPlay) {
    using enum GameStateType;
    const auto isCelebrated = [&](const Standing& standing) {
        game.emplace(Exhibition{.module = PlayModuleType::SingleSimulation, .isAwayUser = true, .stadiumTID = 200004},
                     standing);
        DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
        DataCenter::Inst::quickMatchMgr->isFirstGame = true;
        bool hasCeremony = false;
        for (auto state = Wait; state != GameEnd; state = Instance::gameMgr->GetGameState()) {
            hasCeremony |= state == WinningDefense;
            Instance::FixedUpdate();
        }
        return hasCeremony;
    };
    EXPECT_TRUE(isCelebrated({.outs = 2, .inning = 9, .half = InningType::Bottom, .awayRuns = 12}));
    EXPECT_FALSE(isCelebrated({.outs = 2, .inning = 9, .homeRuns = 12}));
}
