#include "engine/actors/Actor.h"
#include "engine/ball/BallManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/bases/DUserControlManager.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/PlayByPlay.h"

namespace Tavo::Mechanism {
namespace {
using Match::Script;
using Match::Turn;

struct ThrowingTest : MatchTest {
    const Script toShort = Script::Hit({140, -4, -13});

    static DefenseManager& Defense() { return Instance::DEFENSE_MANAGER(); }

    static std::string Holders(const Turn& turn) {
        std::string text;
        for (auto& holder : turn.holders) text += std::string(Match::PlayByPlay::Position(holder.role)) + " ";
        return text;
    }

    // Has that fielder make a mistake for certain, and counts what he is charged with.
    const Turn& PlayWithFlaw(Flag forbidding, float DPlayer::*chance, E_PLAYER_POSITION role, const Script& script) {
        Instance::OPTION().SetFlag(forbidding, false);
        game->afterStep = [=, this] {
            DPlayer* fielder = Defense().GetDPlayer(role);
            if (!fielder) return;
            fielder->*chance = 100;
            errors = std::max(errors, fielder->ErrorCount);
            WatchThrow();
        };
        return game->PlayTurn(script);
    }

    void WatchThrow() {
        const DThrowInfo& thrown = Plans::Throw().Info;
        if (Instance::BALL_MANAGER().ballType != BallType::ThrowBall || !thrown.IsThrowBound) return;
        const Vec3 ball = Instance::BALL_MANAGER().GetBallPos(), hand = thrown.Player->FootStepPos();
        if (FlatDistance(ball, hand) < FlatDistance(thrown.TargetPos, hand))
            lowestOnItsWay = std::min(lowestOnItsWay, ball.y);
    }

    // The user is in the field, and presses that button while the ball is on its way.
    const Turn& PlayAsUser(const Script& script, MBaseType button) {
        game->afterStep = [=, pressed = false]() mutable {
            Instance::INFO_CONTAINER().DefenseControlType = MControlType::Player;
            if (button != MBaseType::None && Defense().isAfterRewind && !std::exchange(pressed, true))
                Defense().OnBaseButton(button);
        };
        return game->PlayTurn(script);
    }

    int errors = 0;
    float lowestOnItsWay = 10;  // a throw in the dirt, in metres
};

TEST_F(ThrowingTest, ThrowInTheDirtGetsByAndIsTheThrowersError) {
    TakeUp();
    const Turn& turn = PlayWithFlaw(Flag::Disable_ThrowError, &DPlayer::Throw_Wide_Probability, ePP_SS, toShort);
    EXPECT_EQ(turn.outs, 0);
    EXPECT_EQ(errors, 1);
    EXPECT_LT(lowestOnItsWay, 0.2f) << "it bounces before the base";
    EXPECT_GE(turn.holders.size(), 2) << "somebody fetches it";
    EXPECT_TRUE(turn.Has(Match::GameSituationType::ROE)) << "no hit, wherever it has taken him";
}

TEST_F(ThrowingTest, ThrowInTheDirtIsPickedUpOnTheHopAtEachBase) {
    struct Play {
        const char* runners;
        Match::BattedBall ball;
        MBaseType base;
        const char* holders;
    };
    for (auto& [runners, ball, base, holders] : {Play{"", {140, -4, -13}, MBaseType::Base1, "SS 1B "},
                                                 {"1", {150, -5, -35}, MBaseType::Base2, "3B 2B 1B "},
                                                 {"12", {140, -4, -13}, MBaseType::Base3, "SS 3B "}}) {
        TakeUp({runners});
        lowestOnItsWay = 10;
        game->afterStep = [&] {
            DThrowInfo& thrown = Defense().THROW_MANAGER().Info;
            thrown.IsThrowBound = thrown.TargetBase == base;
            WatchThrow();
        };
        EXPECT_EQ(Holders(game->PlayTurn(Script::Hit(ball))), holders);
        EXPECT_LT(lowestOnItsWay, 0.2f) << runners;
    }
}

TEST_F(ThrowingTest, WhatTheBatterTakesByAnErrorIsNoPartOfHisHit) {
    struct Misplay {
        float DPlayer::*chance;
        E_PLAYER_POSITION role;
        Match::BattedBall ball;
        Match::GameSituationType scored;
    };
    using enum Match::GameSituationType;
    const Misplay misplays[] = {{&DPlayer::Throw_Wide_Probability, ePP_SS, {140, -4, -15}, ROE},
                                {&DPlayer::Outfielder_Diving_Fail_Probability, ePP_RF, {129, 40, 24}, HIT}};
    for (auto& [chance, role, ball, scored] : misplays) {
        TakeUp();
        Instance::OPTION().SetFlag(Flag::Always_Dynamic_Catch);
        errors = 0;
        const Turn& turn = PlayWithFlaw(Flag::Disable_ThrowError, chance, role, Script::Hit(ball));
        SCOPED_TRACE(Match::PlayByPlay::Tell(turn));
        EXPECT_EQ(errors, 1);
        EXPECT_GT(turn.runners[0].base, 1);
        EXPECT_TRUE(turn.Has(scored));
    }
}

TEST_F(ThrowingTest, AWildThrowThatComesTooLateAnywayIsNoError) {
    constexpr float beatsIt = 1.18f;  // times his usual pace; nobody throws at all for one much faster
    TakeUp();
    Instance::OPTION().SetFlag(Flag::Disable_ThrowError, false);
    game->afterStep = [&] {
        DPlayer* shortstop = Defense().GetDPlayer(ePP_SS);
        RunnerAI* batter = Instance::OFFENSE_MANAGER().GetRunner(ePP_BATTER);
        if (!shortstop || !batter) return;
        shortstop->Throw_Wide_Probability = 100;
        batter->actor->actorAttrib.SetAttrib(ActorAttributeType::R_Default_Speed, 0.5f, beatsIt);
        errors = std::max(errors, shortstop->ErrorCount);
    };
    const Turn& turn = game->PlayTurn(Script::Hit({140, -12, -13}));
    EXPECT_EQ(Holders(turn), "SS 1B ") << "it got away";
    EXPECT_EQ(turn.runners[0].base, 1);
    EXPECT_EQ(errors, 0);
}

TEST_F(ThrowingTest, BobbleThatCostsTheDoublePlayIsAnError) {
    TakeUp({"1"});
    const Turn& turn =
        PlayWithFlaw(Flag::Disable_Juggle, &DPlayer::Throw_Juggle_Probability, ePP_3B, Script::Hit({150, -5, -35}));
    EXPECT_LT(turn.outs, 2);
    EXPECT_EQ(errors, 1);
}

TEST_F(ThrowingTest, PickOffThatGetsAwayMovesTheRunnerUp) {
    TakeUp({"1"});
    const Turn& turn = PlayWithFlaw(Flag::Disable_ThrowError, &DPlayer::Throw_Wide_Probability, ePP_P, {.pickOff = 1});
    EXPECT_EQ(turn.outs, 0);
    EXPECT_EQ(turn.runners[1].base, 2);
    EXPECT_EQ(errors, 1);
}

TEST_F(ThrowingTest, ARoutineDoublePlayTakesFourSeconds) {
    const Turn& turn = TakeUp({"1"}).PlayTurn(toShort);
    ASSERT_EQ(Holders(turn), "SS 2B 1B ");
    EXPECT_NEAR(turn.holders.back().time, 4.05f, 0.25f);
}

TEST_F(ThrowingTest, WithTwoOnTheSecondBasemanTurnsTwoAndDoesNotThrowAcrossToThird) {
    EXPECT_EQ(Holders(TakeUp({"12"}).PlayTurn(Script::Hit({149, -2, 10}))), "2B SS 1B ");
}

TEST_F(ThrowingTest, WhoFieldsItBesideSecondStepsOnTheBaseBeforeHeThrowsToFirst) {
    const Turn& turn = TakeUp({"1"}).PlayTurn(Script::Hit({155, -4, -4}));
    EXPECT_EQ(Holders(turn), "SS 1B ");
    EXPECT_TRUE(turn.runners[1].isOut);
    EXPECT_EQ(turn.outs, 2);

    // First is behind him as he runs to the base, but no longer as he crosses it.
    const Turn& fromRight = TakeUp({"1"}).PlayTurn(Script::Hit({160, -4, 5}));
    EXPECT_EQ(Holders(fromRight), "2B 1B ");
    EXPECT_EQ(fromRight.outs, 2);
}

TEST_F(ThrowingTest, WhoCameToCoverSecondMakesWayForAPartnerWhoStepsOnItHimself) {
    constexpr float elbowRoom = 2;
    for (Match::BattedBall ball : {Match::BattedBall{145, -1, 4}, {145, -1, -4}, {150, -17, 4}, {140, -15, -2}}) {
        float nearest = 100;
        TakeUp({"1"}).afterStep = [&] {
            const DPlayer *second = Defense().GetDPlayer(ePP_2B), *shortstop = Defense().GetDPlayer(ePP_SS);
            if (Plans::RunToBase().SetupDone && Defense().CurTime > Plans::RunToBase().Info.Time)
                nearest = std::min(nearest, FlatDistance(second->FootStepPos(), shortstop->FootStepPos()));
        };
        EXPECT_TRUE(game->PlayTurn(Script::Hit(ball)).runners[1].isOut);
        EXPECT_GT(nearest, elbowRoom) << ball.kmh << " km/h, " << ball.side << " across";
    }
}

TEST_F(ThrowingTest, ALateJumpIsCaughtStealingAndTheBatterKeepsHisTurn) {
    TakeUp({"1", 2}).afterStep = [] { Instance::INFO_CONTAINER().SetStealDelayTime(ePP_RUNNER_1B, 0.8f); };
    const Turn& turn = game->PlayTurn(Script{.steals = "1"});
    ASSERT_EQ(Holders(turn), "C 2B ");
    EXPECT_NEAR(turn.holders.back().time, 2, 0.1f) << "from glove to glove";
    EXPECT_TRUE(turn.outs == 3 && turn.Has(Match::GameSituationType::CS));

    const Match::Player* atBat = turn.batter;
    while (game->PlayTurn(Script{}).half == InningType::Bottom) {
    }
    EXPECT_EQ(game->turn().batter, atBat);
}

TEST_F(ThrowingTest, ASlowCatcherIsStolenOn) {
    TakeUp({"1"}).afterStep = [] {
        if (DPlayer* catcher = Defense().GetDPlayer(ePP_C)) catcher->Catcher_Steal_Throw_Delay = 1.2f;
    };
    const Turn& turn = game->PlayTurn(Script{.steals = "1"});
    EXPECT_THAT(turn.situations, testing::ElementsAre(Match::GameSituationType::SB));
    EXPECT_EQ(turn.runners[1].base, 2);
}

TEST_F(ThrowingTest, TheRunCountsWhenTheBatterIsTaggedStretchingForTheThirdOut) {
    using enum Match::GameSituationType;
    TakeUp({"3", 2}).afterStep = [isSent = false]() mutable {
        RunnerAI* batter = Instance::OFFENSE_MANAGER().batter();
        if (batter && batter->currentBase == MBaseType::Base1 && !std::exchange(isSent, true))
            Instance::OFFENSE_MANAGER().SetBaseRun(batter, MBaseType::Base2, true, true);
    };
    const Turn& turn = game->PlayTurn(Script::Hit({140, 12, -25}));
    EXPECT_EQ(turn.outs, 3);
    EXPECT_EQ(turn.runs, 1);
    EXPECT_THAT(turn.situations, testing::UnorderedElementsAre(HIT, OOB));
}

TEST_F(ThrowingTest, UserWhoPressesNothingKeepsTheBall) {
    TakeUp();
    const Turn& turn = PlayAsUser(toShort, MBaseType::None);
    EXPECT_EQ(Holders(turn), "SS ");
    EXPECT_EQ(turn.outs, 0);
}

TEST_F(ThrowingTest, ButtonPressedEarlyIsPlayedAfterTheCatchWhateverIsBest) {
    TakeUp({"1"});
    const Turn& turn = PlayAsUser(toShort, MBaseType::Base1);
    EXPECT_EQ(Holders(turn), "SS 1B ");
    EXPECT_TRUE(turn.runners[0].isOut);
    EXPECT_EQ(turn.runners[1].base, 2);
}

TEST_F(ThrowingTest, OutfielderNeedsARelayWhereAnInfielderGetsItThere) {
    TakeUp().PlayTurn(Script{});
    auto flight = [](E_PLAYER_POSITION role, float metres, MBaseType base) {
        DPlayer& player = *Defense().GetDPlayer(role);
        player.Base_Throw_Speed = 22;
        player.Throw_Speed_Deviation = 0;
        return DThrowFunc::CalcThrowTime(player, {0, 0, metres}, {}, base, true);
    };
    const float time = *flight(ePP_CF, 30, MBaseType::BaseH);
    EXPECT_NEAR(22 * time - DThrowFunc::SpeedDecrease() * time * time / 2, 30, 0.01f);
    EXPECT_FALSE(flight(ePP_CF, 120, MBaseType::Relay));
    EXPECT_TRUE(std::isfinite(*flight(ePP_SS, 120, MBaseType::BaseH)));
}

TEST(ThrowFlagsTest, TravelAndComeBack) {
    const DThrowCatchInfo sent{.BangBangPlayAtHomeType = HOME_BASE_TAG_TYPE::Home_Base_Tag_Long_2,
                               .Dir = DEFENSE_DIRECTION::Back,
                               .DetailDir = DEFENSE_DIRECTION::Back_ForeHand,
                               .IsTagNeed = true};
    const int word = sent.GetFlags(DThrowInfo{.IsToss = true}.GetFlags());
    EXPECT_EQ(word, 1 + 8 + 512 + 16384 + 2097152);
    DThrowInfo thrown;
    DThrowCatchInfo received;
    thrown.ParseFlag(word);
    received.ParseFlag(word);
    EXPECT_EQ(received.GetFlags(thrown.GetFlags()), word);
}
}  // namespace
}  // namespace Tavo::Mechanism
