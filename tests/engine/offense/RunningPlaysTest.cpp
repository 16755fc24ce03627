#include "engine/actors/Actor.h"
#include "engine/core/InfoContainer.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/PlayByPlay.h"

namespace Tavo::Mechanism {
namespace {
using Match::Script, Match::Turn, Match::GameSituationType;

// Plays that take an order, or a runner unlike any of the league, to be far from close.
struct RunningPlaysTest : MatchTest {
    static RunnerAI* From(int base) { return Instance::OFFENSE_MANAGER().GetRunner(base); }
    static void SetPace(int base, float timesTheUsual) {
        if (From(base))
            From(base)->actor->actorAttrib.SetAttrib(ActorAttributeType::R_Default_Speed, 0.5f, timesTheUsual);
    }
    const Turn& Play(const Script& script, std::function<void()> meanwhile) {
        game->afterStep = std::move(meanwhile);
        const Turn& turn = game->PlayTurn(script);
        game->afterStep = {};
        return turn;
    }

    static void MissEveryDive() {
        for (E_PLAYER_POSITION role : {ePP_LF, ePP_CF, ePP_RF})
            if (DPlayer* fielder = Instance::GetDPlayer(role)) fielder->Outfielder_Diving_Fail_Probability = 100;
    }

    const Script single = Script::Hit({140, 12, 1});
};

TEST_F(RunningPlaysTest, TheBatterIsAtFirstInAboutFourSeconds) {
    for (int batter = 0; batter < 9; ++batter) {
        TakeUp({.batter = batter});
        float took = 0;
        Play(single, [&] {
            const OffenseManager& offense = Instance::OFFENSE_MANAGER();
            if (From(0) && From(0)->currentBase == MBaseType::None) took = offense.curTime - offense.hitTime;
        });
        EXPECT_NEAR(took, 4.3f, 0.4f);
    }
}

TEST_F(RunningPlaysTest, AFastManStealsSecond) {
    TakeUp({"1"});
    const Turn& turn = Play({.steals = "1"}, [] { SetPace(1, 1.4f); });
    EXPECT_TRUE(turn.Has(GameSituationType::SB));
    EXPECT_EQ(turn.runners[1].base, 2);
}

TEST_F(RunningPlaysTest, NoOrderTakesTheBatterOutOfHisBox) {
    TakeUp({"1"});
    Play({.steals = "1"}, [] {
        AIFunc::IsEnableRunManual(MBaseType::Base1, true);
        ASSERT_TRUE(!From(0) || From(0)->targetBase == MBaseType::None);
    });
}

TEST_F(RunningPlaysTest, WhomTheUserHasSentBackStaysThere) {
    for (bool isSentBack : {false, true}) {
        TakeUp({"2"});
        const Turn& turn = Play(single, [&, isTold = false]() mutable {
            Instance::INFO_CONTAINER().OffenseControlType = MControlType::Player;
            if (!isSentBack || isTold || !From(2) || From(2)->currState() != RunnerState::Run) return;
            AIFunc::IsEnableRunManual(MBaseType::Base2, false);
            isTold = true;
        });
        EXPECT_EQ(turn.runners[2].base, isSentBack ? 2 : 3) << Match::PlayByPlay::Tell(turn);
    }
}

TEST_F(RunningPlaysTest, TheBatterLeadsOffAgainAfterAThirdOutOnASteal) {
    TakeUp({"1", 2});
    const Turn caught = Play({.steals = "1"}, [] { SetPace(1, 0.75f); });
    EXPECT_TRUE(caught.Has(GameSituationType::CS));
    ASSERT_EQ(caught.outs, 3);

    while (game->PlayTurn(Script{}).outs < 3) continue;
    EXPECT_EQ(game->PlayTurn(Script{}).batter, caught.batter);
}

TEST_F(RunningPlaysTest, ALinerDoublesOffAStealerWithAGoodJump) {
    TakeUp({"1"});
    const Turn& turn = Play({.batter = Script::Batter::Hits, .ball = {140, 7, 39}, .steals = "1"},
                            [] { SetPace(1, Instance::INFO_CONTAINER().isHit ? 1 : 2.5f); });
    EXPECT_EQ(turn.outs, 2) << Match::PlayByPlay::Tell(turn);
    EXPECT_TRUE(turn.Has(GameSituationType::AO));
}

TEST_F(RunningPlaysTest, ALongLeadIsPickedOff) {
    TakeUp({"1"});
    const Turn& turn = Play({.pickOff = 1}, [] {
        if (!From(1)) return;
        Instance::INFO_CONTAINER().SetRunnerOverLead(ePP_RUNNER_1B, true);
        From(1)->actor->actorAttrib.SetAttrib(ActorAttributeType::R_Hold_Out_Percentage, 0, 0);
    });
    EXPECT_TRUE(turn.Has(GameSituationType::PKO)) << Match::PlayByPlay::Tell(turn);
    EXPECT_EQ(turn.outs, 1);
}

TEST_F(RunningPlaysTest, ThePitcherThrowsOverOnceTheRunnerHasTakenHisLead) {
    constexpr float atFullSpeed = 0.25f;  // metres in a step
    for (bool isTooFar : {false, true}) {
        TakeUp({"1"});
        Vec3 place = Utility::GetBasePos(MBaseType::Base1);
        float longest = 0;
        Play({.pickOff = 1}, [&] {
            if (!From(1)) return;
            if (isTooFar) Instance::INFO_CONTAINER().SetRunnerOverLead(ePP_RUNNER_1B, true);
            const Vec3 before = std::exchange(place, From(1)->GetPosition());
            longest = std::max(longest, glm::distance(before, place));
        });
        EXPECT_GT(longest, 0);
        EXPECT_LT(longest, atFullSpeed);
    }
}

TEST_F(RunningPlaysTest, ARunCountsThoughTheBatterIsThenTaggedForTheThirdOut) {
    TakeUp({"3", 2});
    const Turn& turn = Play(single, [] {
        if (From(0) && From(0)->currentBase == MBaseType::Base1 && From(0)->isBaseReach() && !From(0)->isOut)
            Instance::OFFENSE_MANAGER().SetBaseRun(From(0), MBaseType::Base2);
    });
    EXPECT_EQ(turn.outs, 3);
    EXPECT_EQ(turn.runs, 1);
    EXPECT_THAT(turn.situations, testing::UnorderedElementsAre(GameSituationType::HIT, GameSituationType::OOB));
}

TEST_F(RunningPlaysTest, TheBatterKeepsHisHitWhenTheManAheadIsTaggedAtThird) {
    TakeUp({"1"});
    const Turn& turn = Play(single, [] {
        SetPace(1, 0.9f);
        if (From(1) && From(1)->currentBase == MBaseType::Base2 && From(1)->isBaseReach() && !From(1)->isOut)
            Instance::OFFENSE_MANAGER().SetBaseRun(From(1), MBaseType::Base3);
    });
    EXPECT_THAT(turn.situations, testing::Contains(GameSituationType::OOB)) << Match::PlayByPlay::Tell(turn);
    EXPECT_EQ(game->Line(turn.half).H, 1);
}

TEST_F(RunningPlaysTest, WhoSeesThatTheThrowWillBeThereFirstTurnsBack) {
    TakeUp({"1"});
    bool isSent = false, hasTurned = false;
    const Turn& turn = Play(single, [&] {
        RunnerAI* runner = From(1);
        if (!runner || runner->currentBase != MBaseType::Base2) return;
        if (!isSent && runner->isBaseReach()) Instance::OFFENSE_MANAGER().SetBaseRun(runner, MBaseType::Base3);
        isSent = true;
        hasTurned |= runner->runState() == RunDirection::Return2B;
    });
    EXPECT_TRUE(isSent && hasTurned) << Match::PlayByPlay::Tell(turn);
    EXPECT_EQ(turn.runners[1].base, 2);
    EXPECT_FALSE(turn.runners[1].isOut);
}

TEST_F(RunningPlaysTest, TheBatterStaysBehindAManWhoHadGoneBackUnderADroppedFly) {
    TakeUp({"1"});
    const Turn& turn = Play(Script::Hit({150, 28, -10}), MissEveryDive);
    EXPECT_GE(turn.runners[1].base, 3) << Match::PlayByPlay::Tell(turn);
    EXPECT_LT(turn.runners[0].base, turn.runners[1].base);
}

TEST_F(RunningPlaysTest, TheBatterDoesNotStayAtFirstWhenAHighFlyIsDropped) {
    for (int outs : {0, 2}) {
        TakeUp({"", outs});
        const Turn& turn = Play(Script::Hit({129, 40, 24}), MissEveryDive);
        EXPECT_GE(turn.runners[0].base, 2) << Match::PlayByPlay::Tell(turn);
    }
}

TEST_F(RunningPlaysTest, WhoHasTaggedUpGoesWhenTheFlyIsDropped) {
    TakeUp({"23"});
    const Turn& turn = Play(Script::Hit({113, 56, 10}), MissEveryDive);
    EXPECT_EQ(turn.runners[3].base, 4) << Match::PlayByPlay::Tell(turn);
    EXPECT_EQ(turn.runners[2].base, 3);
}

TEST_F(RunningPlaysTest, TheBallComesInAtOnceAfterAMissedDive) {
    TakeUp();
    const Turn& turn = Play(Script::Hit({150, 28, -10}), MissEveryDive);
    ASSERT_GT(turn.holders.size(), 1) << Match::PlayByPlay::Tell(turn);
    EXPECT_LT(turn.holders[1].time - turn.holders[0].time, 3.5f) << Match::PlayByPlay::Tell(turn);
}

TEST_F(RunningPlaysTest, AManWhoIsSentOnAndOnDuringAGrounderIsOutAtThePlate) {
    TakeUp({"1"});
    const Turn& turn = Play({.batter = Script::Batter::Hits, .ball = {120, -24, -15}, .steals = "1"}, [] {
        Instance::INFO_CONTAINER().OffenseControlType = MControlType::Player;
        if (From(1) && From(1)->isRunning()) From(1)->SetNextBase(NextBase(From(1)->targetBase));
    });
    EXPECT_TRUE(turn.runners[1].isOut) << Match::PlayByPlay::Tell(turn);
    EXPECT_EQ(turn.runs, 0);
}

TEST_F(RunningPlaysTest, AQuickBatterDoesNotEndOnTheBaseOfASlowRunner) {
    for (std::string_view runners : {"1", "2", "12"})
        for (float pace : {0.5f, 0.6f, 0.7f, 0.8f}) {
            TakeUp({runners});
            const Turn& turn = Play(Script::Hit({172, 17, 14}), [&] {
                SetPace(0, 1.2f);
                SetPace(runners.front() - '0', pace);
            });
            int behind = 0;
            for (const Turn::Runner& runner : turn.runners) {
                if (!runner.isOnBase()) continue;
                EXPECT_GT(runner.base, behind) << pace << Match::PlayByPlay::Tell(turn);
                behind = runner.base;
            }
        }
}
}  // namespace
}  // namespace Tavo::Mechanism
