#include "engine/core/CallBackManager.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "tests/engine/offense/OnTheBases.h"

namespace Tavo::Mechanism {
namespace {
using enum MBaseType;
using RunnerTest = OnTheBases;

TEST_F(RunnerTest, TakesTheTimeThatHeExpectsForABase) {
    Occupy("1");
    PutInPlay(HITBALL_CATCH_TYPE::EasyInfieldGround);
    float expected = AIFunc::CalcExpectedRunTime(&From(1), From(1).GetPosition(), Utility::GetBasePos(Base2));
    Offense().SetBaseRun(&From(1), Base2);
    EXPECT_NEAR(UntilAllStand(), expected, 0.05f);
    EXPECT_EQ(From(1).runState(), RunDirection::OnBase2B);
    EXPECT_TRUE(IsNear(From(1).GetPosition(), Utility::GetBasePos(Base2)));
}

TEST_F(RunnerTest, KnowsOnHisWayToABaseHowLongTheNextOneTakes) {
    for (MBaseType next : {Base2, Base3}) {
        afterStep = {};
        Occupy("");
        PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Long);
        RunnerAI& batter = From(0);
        const MBaseType base = PrevBase(next);
        float expected = 0;
        afterStep = [&] {
            if (batter.targetBase < next) AIFunc::IsEnableRunManual(NextBase(batter.targetBase), true);
            if (batter.targetBase != base || batter.moveRemainTime() > 1 || expected > 0) return;
            expected = Offense().curTime +
                       AIFunc::CalcExpectedRunTime(&batter, batter.GetPosition(), Utility::GetBasePos(base)) +
                       AIFunc::CalcExpectedRunTime(&batter, Utility::GetBasePos(base), Utility::GetBasePos(next), true);
        };
        Offense().SetBaseRun(&batter, Base1);
        UntilAllStand();
        EXPECT_EQ(batter.currentBase, next);
        EXPECT_NEAR(Offense().curTime, expected, 0.2f) << NameOf(next);
    }
}

TEST_F(RunnerTest, RoundsTheBasesOutsideOfTheLinesAndTouchesEach) {
    Occupy("");
    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Long);
    RunnerAI& batter = From(0);
    Vec3 before = batter.GetPosition();
    float longestStep = 0, widest = 0;
    std::array<float, 4> nearest{99, 99, 99, 99};
    afterStep = [&] {
        Vec3 place = batter.GetPosition();
        longestStep = std::max(longestStep, glm::distance(std::exchange(before, place), place));
        for (int base = 1; base < 4; ++base)
            nearest[base] = std::min(nearest[base], glm::distance(place, Utility::GetBasePos(MBaseType(base))));
        if (batter.targetBase == Base2) widest = std::max(widest, (place.x + place.z - 38.5f) / std::sqrt(2.0f));
        if (batter.targetBase < BaseH) AIFunc::IsEnableRunManual(NextBase(batter.targetBase), true);
    };
    Offense().SetBaseRun(&batter, Base1);

    EXPECT_NEAR(UntilAllStand(), 15, 0.7f);
    EXPECT_TRUE(batter.isScore);
    EXPECT_LT(longestStep, 0.2f);
    EXPECT_GT(widest, 1);
    for (int base = 1; base < 4; ++base) EXPECT_LT(nearest[base], 0.2f) << "base " << base;
}

// From right field a throw is at first sooner than at second.
TEST_F(RunnerTest, RoundsFirstWhenHeBeatsTheBallToSecond) {
    struct Ball {
        float atFirst, atSecond;  // in seconds, whenever he asks
        MBaseType endsOn;
    };
    for (auto [atFirst, atSecond, endsOn] : {Ball{3, 6, Base2}, {6, 3, Base1}}) {
        Occupy("", MControlType::AI);
        PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Long);
        DTimeExpectManager& ball = Instance::DEFENSE_MANAGER().TIME_EXPECT_MANAGER();
        ball.Reset();
        ball.GetExpectDefense(Base1).ReachTime = atFirst;
        ball.GetExpectDefense(Base2).ReachTime = atSecond;
        Offense().SetBaseRun(&From(0), Base1);
        UntilAllStand();
        EXPECT_EQ(From(0).currentBase, endsOn) << "at second in " << atSecond << " s";
    }
}

TEST_F(RunnerTest, TurnsBackOnOrderUnlessForcedOrNearlyThere) {
    struct Order {
        std::string_view bases;
        float after;
        MBaseType endsOn;
    };
    for (auto [bases, after, endsOn] : {Order{"2", 1, Base2}, {"2", 2.9f, Base3}, {"12", 1, Base3}}) {
        Occupy(bases);
        PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Short);
        for (RunnerAI* runner : Offense().allFromThird()) Offense().SetBaseRun(runner, NextBase(runner->startBase()));
        Pass(after);
        AIFunc::IsEnableRunManual(Base2, false);
        EXPECT_LT(UntilAllStand(), 5);
        EXPECT_EQ(From(2).currentBase, endsOn) << bases << " after " << after;
        EXPECT_TRUE(IsNear(From(2).GetPosition(), Utility::GetBasePos(endsOn)));
    }
}

TEST_F(RunnerTest, TurnsRoundWhenHeIsSentOnWhileGoingBack) {
    Occupy("2");
    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Short);
    Offense().SetBaseRun(&From(2), Base3);
    Pass(2);
    Offense().SetBaseRun(&From(2), Base2);
    Pass(1);
    ASSERT_EQ(From(2).runState(), RunDirection::Return2B);
    Offense().SetBaseRun(&From(2), Base3);
    UntilAllStand();
    EXPECT_EQ(From(2).currentBase, Base3);
    EXPECT_TRUE(IsNear(From(2).GetPosition(), Utility::GetBasePos(Base3)));
}

TEST_F(RunnerTest, IsNotSentToABaseOnWhichAnotherStays) {
    Occupy("23");
    PutInPlay(HITBALL_CATCH_TYPE::EasyInfieldGround);
    AIFunc::IsEnableRunManual(Base3, true);
    EXPECT_EQ(From(2).targetBase, Base2);

    AIFunc::IsEnableRunManual(BaseH, true);
    AIFunc::IsEnableRunManual(Base3, true);
    EXPECT_EQ(From(3).targetBase, BaseH);
    EXPECT_EQ(From(2).targetBase, Base3);
}

// A fly is dropped with two men on: they set out late, with the batter on their heels, and the first gets no further
// than third. The second may have seen that it would be so.
TEST_F(RunnerTest, NobodyRunsPastTheManInFrontOfHim) {
    auto ballIsThereIn = [](MBaseType base, float seconds) {
        Instance::DEFENSE_MANAGER().TIME_EXPECT_MANAGER().GetExpectDefense(base).ReachTime = seconds;
    };
    for (bool isHomeOpen : {false, true}) {
        afterStep = {};
        Occupy("12", MControlType::AI);
        PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Long);
        for (MBaseType base : {Base1, Base2, Base3, BaseH}) ballIsThereIn(base, 99);
        From(1).actor->actorAttrib.SetAttrib(ActorAttributeType::R_Default_Speed, 0.5f, 1.05f);
        From(1).SetRunnerState(RunnerState::HalfWay);
        From(2).SetRunnerState(RunnerState::TagUp);
        Offense().SetBaseRun(&From(0), Base1);
        Pass(3.84f);
        Offense().SetBaseRun(&From(2), Base3);
        Offense().SetBaseRun(&From(1), Base2);
        afterStep = [&] {
            if (From(2).reserveBase == BaseH && !isHomeOpen) ballIsThereIn(BaseH, 0);
            if (IsNear(From(2).GetPosition(), Utility::GetBasePos(Base3), 0.3f)) ballIsThereIn(Base3, 0);
            ASSERT_LT(From(0).reserveBase, From(1).reserveBase);
            ASSERT_TRUE(From(0).currentBase < Base2 || From(0).GetPosition().z > 19) << "he leaves the line";
        };
        UntilAllStand();
        EXPECT_EQ(From(2).currentBase, Base3);
        EXPECT_EQ(From(1).currentBase, Base2);
        EXPECT_EQ(From(0).currentBase, Base1);
    }
}

TEST_F(RunnerTest, ThePlayWaitsForTheBatterAfterADroppedThirdStrike) {
    Occupy("2");
    EXPECT_TRUE(AIFunc::IsRunnerTurnEnd());
    Instance::INFO_CONTAINER().NotOutSituation = true;
    EXPECT_FALSE(AIFunc::IsRunnerTurnEnd());
}

TEST_F(RunnerTest, RunsTheSameWayAgainAfterTheRewind) {
    Occupy("1");
    Info().SetIsSteal(ePP_RUNNER_1B, true);
    AIFunc::OnPitcherThrowMotionStart(false);
    Pass(1.2f);
    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Short);
    Offense().RunnerRecord();
    Vec3 atHit = From(1).GetPosition();
    Pass(0.6f);
    Vec3 later = From(1).GetPosition();

    Offense().OnRewind();
    EXPECT_TRUE(IsNear(From(1).GetPosition(), atHit));
    Pass(0.6f);
    EXPECT_TRUE(IsNear(From(1).GetPosition(), later));
    UntilAllStand();
    EXPECT_EQ(From(1).runState(), RunDirection::OnBase2B);
}

TEST_F(RunnerTest, WaitsAgainAfterTheRewindWhereHeWaitedBefore) {
    Occupy("1");
    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Short);
    Offense().RunnerRecord();
    Vec3 atHit = From(1).GetPosition();
    Pass(0.2f);
    Offense().SetBaseRun(&From(1), Base2);
    Pass(0.8f);
    Vec3 later = From(1).GetPosition();

    Offense().OnRewind();
    Pass(0.2f);
    EXPECT_TRUE(IsNear(From(1).GetPosition(), atHit));
    Pass(0.8f);
    EXPECT_TRUE(IsNear(From(1).GetPosition(), later));
    EXPECT_LT(UntilAllStand(), 3);
}

TEST_F(RunnerTest, FollowsAnOrderGivenWhileTheHitIsShownAgain) {
    Occupy("2");
    PutInPlay(HITBALL_CATCH_TYPE::EasyInfieldGround);
    Offense().RunnerRecord();
    Pass(0.6f);
    Offense().OnRewind();
    Pass(0.2f);
    AIFunc::IsEnableRunManual(Base3, true);
    EXPECT_LT(UntilAllStand(), 4);
    EXPECT_EQ(From(2).runState(), RunDirection::OnBase3B);
}

// What one machine sends, to be given to the other at the same time of its clock.
struct RunnerPlanTape : CallBackManager::Sender {
    std::vector<std::pair<float, std::function<void(OffenseManager&, RunnerAI&)>>> plans;

    void Keep(auto apply) { plans.emplace_back(Instance::OFFENSE_MANAGER().curTime, apply); }
    void OnSend_N_MATCH_ATTACKER_SET_STATE(const ORunnerStateInfo& sent) override {
        Keep([=](OffenseManager& offense, RunnerAI& runner) {
            offense.SetRunnerState_Network(runner, {sent.runnerRole, +sent.runnerState, sent.enterTime, sent.exitTime},
                                           sent.runDirection);
        });
    }
    void OnSend_N_MATCH_ATTACKER_MOVE(const ORunnerMoveInfo& sent) override {
        Keep([=](OffenseManager& offense, RunnerAI& runner) {
            offense.SetRunnerMove_Network(runner, {sent.runnerRole, sent.moveType, sent.targetBase, sent.startTime,
                                                   sent.startTime + sent.endTime, sent.endPos, sent.isLookAt});
        });
    }
    void OnSend_N_MATCH_ATTACKER_MOTION(const ORunnerMotionInfo& sent) override {
        Keep([=](OffenseManager& offense, RunnerAI& runner) {
            offense.SetRunnerMotion_Network(
                runner, {sent.runnerRole, sent.motionType, sent.playTime, sent.param1, sent.param2});
        });
    }
};

TEST_F(RunnerTest, TheOtherPersonSeesHimGoFromFirstToThird) {
    Occupy("1");
    static RunnerPlanTape tape;
    tape.plans.clear();
    Instance::CALLBACK_MANAGER().SetSender(tape);
    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Long);
    std::vector<Vec3> way;
    afterStep = [&] {
        way.push_back(From(1).GetPosition());
        AIFunc::IsEnableRunManual(Base3, true);
    };
    Offense().SetBaseRun(&From(1), Base2);
    float took = UntilAllStand();
    ASSERT_EQ(From(1).runState(), RunDirection::OnBase3B);

    afterStep = {};
    Occupy("1", MControlType::None);
    const size_t sent = tape.plans.size();
    size_t given = 0, step = 0;
    auto receive = [&] {
        for (; given < sent && tape.plans[given].first <= Offense().curTime; ++given)
            tape.plans[given].second(Offense(), From(1));
    };
    receive();
    afterStep = [&] {
        receive();
        ASSERT_TRUE(IsNear(From(1).GetPosition(), way[std::min(step++, way.size() - 1)], 0.2f)) << "in step " << step;
    };
    EXPECT_NEAR(UntilAllStand(), took, 0.05f);
    EXPECT_EQ(From(1).runState(), RunDirection::OnBase3B);
    EXPECT_EQ(tape.plans.size(), sent);
}

TEST_F(RunnerTest, AWalkPushesOnOnlyThoseWhoAreCrowded) {
    for (bool isStealOn : {false, true}) {
        Occupy("13");
        Info().hitResult = HitResult::Balls;
        Info().StealOrHoldOrWildPitch = isStealOn;
        AIFunc::OnBaseOnBalls();
        Pass(2);
        RunnerAI *batter = &From(0), *first = &From(1), *third = &From(3);
        AIFunc::OnTurnEnd();
        EXPECT_EQ(Offense().GetRunner(ePP_RUNNER_1B), batter);
        EXPECT_EQ(Offense().GetRunner(ePP_RUNNER_2B), first);
        EXPECT_EQ(Offense().GetRunner(ePP_RUNNER_3B), third);
        EXPECT_FALSE(third->isScore);
    }
}

TEST_F(RunnerTest, APlayAtHomeIsCloseOnlyWhenBallAndRunnerComeTogether) {
    Occupy("3");
    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Short);
    Offense().SetBaseRun(&From(3), BaseH);
    Pass(1);
    auto tagWith = [](float ballAhead, bool isWide = false) {
        int type = AIFunc::IsBangBangPlayAtHomeTag(BaseH, isWide, From(3).moveRemainTime() - ballAhead).type;
        return type == 0 ? "none" : type <= 3 ? "short" : "long";
    };
    EXPECT_STREQ(tagWith(-0.2f), "none");
    EXPECT_STREQ(tagWith(0.1f), "short");
    EXPECT_STREQ(tagWith(0.4f), "short");
    EXPECT_STREQ(tagWith(1), "long");
    EXPECT_STREQ(tagWith(2), "none");
    EXPECT_STREQ(tagWith(0.4f, true), "none");
}

TEST_F(RunnerTest, TheBatterSwingsWhereTheBallIs) {
    Occupy("");
    Vec3 centre = Info().strikeZoneCenter;
    Info().strikeCount = 2;
    auto miss = AIFunc::GetSwingMotion(false, centre + Vec3(0.25f, -0.28f, 0));
    EXPECT_EQ(miss.zoneType, strikezoneArea::bottom_right);
    EXPECT_EQ(miss.swingType, batter_swing::miss_out);
    EXPECT_TRUE(Info().isMissSwing);

    PutInPlay(HITBALL_CATCH_TYPE::OutfieldHit_Long);
    Info().impactDistance = 100;
    auto drive = AIFunc::GetSwingMotion(false, centre + Vec3(-0.25f, 0.28f, 0));
    EXPECT_EQ(drive.zoneType, strikezoneArea::top_left);
    EXPECT_EQ(drive.swingType, batter_swing::hit_power);
}

TEST_F(RunnerTest, TheCatcherBlocksABallInTheDirtOnlyWithSomebodyOn) {
    const Vec3 middle{0, 0.8f, 0}, highAndWide{0.7f, 1.5f, 0}, dirt{0, 0.02f, 0};
    Occupy("");
    EXPECT_EQ(AIFunc::GetCatcherCatchMotion(middle).nMotionEx, 5);
    EXPECT_EQ(AIFunc::GetCatcherCatchMotion(highAndWide).nMotion, 1);
    EXPECT_EQ(AIFunc::GetCatcherCatchMotion(highAndWide).nMotionEx, 10);
    EXPECT_EQ(AIFunc::GetCatcherCatchMotion(dirt).nMotionEx, 21);
    Occupy("1");
    EXPECT_EQ(AIFunc::GetCatcherCatchMotion(dirt).nMotionEx, 19);
}
}  // namespace
}  // namespace Tavo::Mechanism
