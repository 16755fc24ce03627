#include "match/rules/FirstGame.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameJumper.h"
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

// The computer's pitcher throws down the middle until the newcomer's side has its lead, and again when that is gone.
// Meanwhile a swing in time is worth less, so that the game stays close.
TEST_F(FirstGameTest, IsGentleWhileTheNewcomerIsntAhead) {
    game.emplace(Exhibition{.isAwayUser = true, .stadiumTID = 200004, .seed = 1}, Standing{.inning = 9});
    auto groovesIt = [] { return Value(PitchAI::PITCHER_CENTERPITCH) > 0; };
    auto helpInTime = [] { return Value(PitchAI::USER_SWING_IN_TIME); };
    EXPECT_FALSE(groovesIt());

    DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
    DataCenter::Inst::quickMatchMgr->isFirstGame = true;
    EXPECT_TRUE(groovesIt());
    const float kindly = helpInTime();
    Instance::gameInfo().AddScore(3);
    EXPECT_FALSE(groovesIt());
    EXPECT_LT(helpInTime(), kindly);
    Instance::gameInfo().AddScore(3, InningType::Bottom);
    EXPECT_TRUE(groovesIt());
    EXPECT_EQ(helpInTime(), kindly);

    Instance::gameInfo().SetInningType(InningType::Bottom);
    EXPECT_FALSE(groovesIt());  // his own pitcher throws as ever
}

// The computer plays that half for him, while he can't do anything about it.
TEST_F(FirstGameTest, TheOtherSideMissesMoreWhileHeLeads) {
    game.emplace(Exhibition{.isAwayUser = true, .stadiumTID = 200004, .seed = 1},
                 Standing{.inning = 9, .half = InningType::Bottom});
    DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
    DataCenter::Inst::quickMatchMgr->isFirstGame = true;
    const float usual = Value(BatAI::SWING_RELEASE_GOOD_MIN), wish = Value(BatAI::Swing_CASE1);
    Instance::gameInfo().AddScore(1, InningType::Top);
    EXPECT_GT(Value(BatAI::SWING_RELEASE_GOOD_MIN), usual);
    EXPECT_EQ(Value(BatAI::Swing_CASE1), wish);
    Instance::gameInfo().AddScore(1, InningType::Bottom);
    EXPECT_EQ(Value(BatAI::SWING_RELEASE_GOOD_MIN), usual);
}

// The half in which the computer fields for him. Later on such halves are played fast.
TEST_F(FirstGameTest, TheEndIsWatchedUnlessHeSkipsIt) {
    using enum PlayModuleType;
    game.emplace(Exhibition{.module = SingleView, .isAwayUser = true, .stadiumTID = 200004},
                 Standing{.inning = 9, .half = InningType::Bottom, .awayRuns = 1});
    const GameManager& match = *Instance::gameMgr;
    match.gameInfo->playStyle = PlayStyle::Attack;
    match.gameInterface->OnSimulationModuleChange();
    EXPECT_EQ(match.gameModule->nextModuleType, SingleSimulation);

    DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
    DataCenter::Inst::quickMatchMgr->isFirstGame = true;
    match.gameInterface->OnSimulationModuleChange();
    EXPECT_EQ(match.gameModule->nextModuleType, SingleView);
    game->PlayTurn();
    match.gameJumper->OnSkip();
    EXPECT_EQ(match.gameModule->nextModuleType, SingleSimulation);
    EXPECT_GT(Clock::TimeScale(), 10);
    Clock::SetTimeScale(1);
}

TEST_F(FirstGameTest, NoClickPlaysAwayHisOwnHalf) {
    game.emplace(Exhibition{.module = PlayModuleType::SingleView, .isAwayUser = true, .stadiumTID = 200004},
                 Standing{.inning = 9});
    DataCenter::Inst::quickMatchMgr = MakeShared<DataCenter::QuickMatchManagerX>();
    DataCenter::Inst::quickMatchMgr->isFirstGame = true;
    game->PlayTurn();
    Instance::gameMgr->gameJumper->OnSkip();
    EXPECT_NE(Instance::gameMgr->gameModule->nextModuleType, PlayModuleType::SingleSimulation);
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
