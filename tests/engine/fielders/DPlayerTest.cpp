#include "engine/fielders/DPlayer.h"

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/ball/BallPhysics.h"
#include "engine/defense/DefenseTypes.h"
#include "tests/engine/OnField.h"

namespace Tavo::Mechanism {
namespace {
struct DPlayerTest : OnField {
    DPlayer& Field(E_PLAYER_POSITION role, Vec3 spot, bool isLeft = false) {
        Actor* actor = Instance::CreateActor(
            {.playerID = ++players, .goPlayer = &CreateBody("fielder"), .position = role, .isLeft = isLeft});
        actor->animator()->SetController(AnimatorController::DEFENDER);
        Instance::SetupAI(actor);
        DPlayer& player = *actor->dPlayer;
        player.Safe_Zone_Start_Speed = 1;
        player.Safe_Zone_Speed = 5;
        player.Tough_Zone_Start_Speed = 2;
        player.Tough_Zone_Speed = 8;
        player.Full_Speed_Reach_Dist = 10;
        player.SetPosition(spot);
        return player;
    }

    static void Run(DPlayer& player, float until) {
        while (player.CurTime < until - 0.01f) player.Update(player.CurTime + 0.02f, nullptr);
    }

    int players = 0;
};

TEST_F(DPlayerTest, GathersSpeedAndArrivesOnTime) {
    DPlayer& player = Field(ePP_CF, {0, 0, 80});
    player.AddActMoveAccel(0, 3, {0, 0, 80}, {15, 0, 80});
    for (auto [time, x] : {std::pair{0.5f, 0.875f}, {1, 3}, {2, 9}, {3.1f, 15}}) {
        Run(player, time);
        EXPECT_TRUE(IsNear(player.FootStepPos(), {x, 0, 80})) << "at " << time;
    }
}

TEST_F(DPlayerTest, StandsOnTheMoundOnlyWhileHeCrossesIt) {
    DPlayer& player = Field(ePP_SS, {-6, 0, 18.8f});
    player.AddActMove(0, 2, {-6, 0, 18.8f}, {6, 0, 18.8f});
    Run(player, 1);
    EXPECT_NEAR(player.FootStepPosY().y, 0.23f, 0.01f);
    Run(player, 2.1f);
    EXPECT_NEAR(player.FootStepPosY().y, 0, 0.01f);
}

TEST_F(DPlayerTest, StartsOneMotionAStep) {
    DPlayer& player = Field(ePP_SS, {-10, 0, 40});
    player.AddActAnimation(0, AniParam::Run, {AniParam::RunType, 33});
    player.AddActAnimation(0, AniParam::Run, {AniParam::RunType, 10});
    Run(player, 0.02f);
    EXPECT_EQ(player.GetParameter(AniParam::RunType), 33);
    Run(player, 0.04f);
    EXPECT_EQ(player.GetParameter(AniParam::RunType), 10);
}

TEST_F(DPlayerTest, NewPlanDropsWhatWasToComeButNotHisRun) {
    DPlayer& player = Field(ePP_SS, {-10, 0, 40});
    player.AddActMove(0.5f, 1, {-10, 0, 40}, {-12, 0, 40});
    player.AddActRotation(0.5f, 0.2f, {}, {50, 0, 40});
    player.AddActAnimation(0.5f, AniParam::Run, {AniParam::RunType, 33});
    player.ClearNotStartAct(D_ACT_TYPE::None, -1);
    Run(player, 1.1f);
    EXPECT_TRUE(IsNear(player.FootStepPos(), {-12, 0, 40}));
    EXPECT_TRUE(IsNear(player.forwardVector(), {0, 0, 1}));
    EXPECT_NE(player.GetParameter(AniParam::RunType), 33);
}

TEST_F(DPlayerTest, ActsKeepTheirPlaceWhenTheClockRestarts) {
    DPlayer& player = Field(ePP_SS, {-10, 0, 40});
    player.AddActMove(1, 3, {-10, 0, 40}, {-2, 0, 40});
    player.AddActRotation(2.5f, 0.4f, {}, {50, 0, 40});
    Run(player, 2);
    player.ReCalcCurTime(std::exchange(player.CurTime, 0));
    Run(player, 0.5f);
    EXPECT_TRUE(IsNear(player.FootStepPos(), {-4, 0, 40}));
    Run(player, 1);
    EXPECT_TRUE(IsNear(player.forwardVector(), {1, 0, 0}));
}

TEST_F(DPlayerTest, ThrowerTurnsOverHisGloveSide) {
    for (bool isLeft : {false, true}) {
        DPlayer& player = Field(ePP_2B, {10, 0, 40}, isLeft);
        player.AddActRotation(0, 1, {}, {11, 0, 30}, TurnKind::Throw);
        Run(player, 0.5f);
        EXPECT_NEAR(player.forwardVector().x, isLeft ? 1 : -1, 0.05f);
        Run(player, 1.1f);
        EXPECT_LT(player.forwardVector().z, -0.99f);
    }
}

TEST_F(DPlayerTest, WhoFacesTheThrowerAlreadyIsNotSeenToWhirl) {
    DPlayer& player = Field(ePP_2B, {0, 0, 38.5f});
    const Vec3 home{0, 0, -1};
    player.SetRotation(Yaw(-180));
    player.AddActRotation(0, 0.4f, {}, {0, 0, 0}, TurnKind::Throw);
    Run(player, 0.2f);
    EXPECT_GT(player.forwardVector().z, 0);  // the plays of old seeds count on it
    EXPECT_TRUE(IsNear(Forward(player.GetActor()->animator()->seenRotation()), home));
    Run(player, 0.5f);
    EXPECT_TRUE(IsNear(player.forwardVector(), home));
    player.SetRotation(Yaw(90));
    EXPECT_TRUE(IsNear(Forward(player.GetActor()->animator()->seenRotation()), {1, 0, 0}));
}

TEST_F(DPlayerTest, CatchDoesNotCarryHimThroughTheWall) {
    DPlayer& player = Field(ePP_CF, {0, 0, 118});
    player.AddActAnimation(0, AniParam::HitCatch);
    Run(player, 0.1f);
    player.SetPosition({0, 0, 123});
    Run(player, 0.12f);
    EXPECT_TRUE(IsNear(player.FootStepPos(), {0, 0, 118}));
}

TEST_F(DPlayerTest, HisHeadFollowsTheBallForAsLongAsHeIsToldTo) {
    DPlayer& player = Field(ePP_CF, {0, 0, 80});
    const HeadLook& look = *player.model()->NewHeadLookComponent;
    const BallPhysics ball;
    player.AddHeadLook(1, 2, 0.5f);
    for (auto [time, follows] : {std::pair(0.9f, false), {1.1f, true}, {1.9f, true}, {2.1f, false}}) {
        player.Update(time, &ball);
        EXPECT_EQ(look.Enabled(), follows) << "at " << time;
    }
    EXPECT_EQ(look.weight, 0.5f);
    player.AddHeadLook(2.2f, 9, 1);
    player.Update(3, &ball);
    player.StopHeadLookAt();
    EXPECT_FALSE(look.Enabled());
}

TEST_F(DPlayerTest, ShortRunsAreSlowerAndTheBatteryStartsLate) {
    using enum HIT_CATCH_SPEED_TYPE;
    DPlayer &fielder = Field(ePP_CF, {0, 0, 80}), &catcher = Field(ePP_C, {0, 0, 0});
    EXPECT_FLOAT_EQ(fielder.Catch_Reach_Time({5, 0, 80}, SafeSpeed), 5 / 3.0f);
    EXPECT_FLOAT_EQ(fielder.Catch_Reach_Time({20, 0, 80}, SafeSpeed), 4);
    EXPECT_FLOAT_EQ(fielder.Catch_Reach_Time({20, 0, 80}, ToughSpeed), 2.5f);
    EXPECT_FLOAT_EQ(catcher.Catch_Reach_Time({20, 0, 0}, ToughSpeed), 2.65f);
    EXPECT_TRUE(fielder.IsToughZone({}, {20, 0, 0}, 3));
    EXPECT_TRUE(fielder.IsDynamicZone({}, {20, 0, 0}, 2));
}

TEST_F(DPlayerTest, WaitsOffTheWallAsFarAsTheBallIsHard) {
    DPlayer& player = Field(ePP_CF, {0, 0, 96});
    player.Fence_Play_Delay = 0.5f;
    const Vec3 wall{0, 1, 122}, rebound{0, 0, 116};
    EXPECT_TRUE(IsNear(player.FencePlay_Reach_Time(5, 1, wall, rebound).stopPos, {0, 0, 119}));
    auto hard = player.FencePlay_Reach_Time(5, 4, wall, rebound);
    EXPECT_TRUE(IsNear(hard.stopPos, {0, 0, 112}));
    EXPECT_NEAR(hard.reachTime, 5 + 0.5f + 4 / 4.4f, 0.001f);
    auto late = player.FencePlay_Reach_Time(1.8f, 4, wall, rebound);
    EXPECT_FLOAT_EQ(late.stopTime, 1.5f);
    EXPECT_TRUE(IsNear(late.stopPos, {0, 0, 108}));
}
}  // namespace
}  // namespace Tavo::Mechanism
