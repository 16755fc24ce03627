#include "match/presentation/camera/GameCamera.h"

#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/core/Geometry.h"
#include "match/presentation/camera/CameraTables.h"
#include "match/presentation/direction/IngameDirectionConditionTBL.h"
#include "presentation/camera/SmoothMove.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/world/Camera.h"
#include "runtime/world/PostVolume.h"
#include "tests/engine/OnField.h"

namespace Match {
namespace {
struct GameCameraTest : OnField {
    GameCameraTest() {
        Engine::Chance::Seed(1);
        camera.Initialize();
    }
    ~GameCameraTest() override {
        camera.Destroy();
        for (auto key : {"BatterCameraNumber", "ViewCameraNumber", "SimulationCameraNumber"})
            KeyValueStore::Settings().Delete(key);
    }

    void Run(float seconds) {
        for (float time = 0; time < seconds; time += 0.02f) camera.FixedUpdate(), Stage::Frame(0.02);
    }

    SceneObject& object = Stage::Create("BatterCamera");
    Ref<Camera> lens = object.Add<Camera>();
    GameCamera& camera = GameCamera::Inst();
};

TEST_F(GameCameraTest, LeftHanderMirrorsTheShotButTheSameShotIsNotSetUpTwice) {
    camera.ActiveCamera(CameraType::Batter_View_03, true);
    camera.ActiveCamera(CameraType::Batter_View_03, false);
    EXPECT_TRUE(IsNear(object.Position(), {-0.3f, 1.7f, -5}));
    EXPECT_NEAR(Engine::Heading(lens->forward()), 1.5f, 0.01f);
    EXPECT_FALSE(camera.isActiveCatcherArm());
}

TEST_F(GameCameraTest, ViewsGoRoundAndTheChoiceIsKeptForTheNextMatch) {
    using enum CameraType;
    for (auto next : {AutoPlayCamera_02, AutoPlayCamera_03, AutoPlayCamera_04, AutoPlayCamera_End, AutoPlayCamera_01}) {
        camera.NextViewCamera();
        EXPECT_EQ(camera.cameraType, next);
    }
    camera.NextBatterCamera(false);
    camera.Initialize();
    camera.ActiveBatterCamera(false);
    EXPECT_EQ(camera.cameraType, Batter_View_03);

    KeyValueStore::Settings().SetInt("BatterCameraNumber", 99);
    camera.Initialize();
    camera.ActiveBatterCamera(false);
    EXPECT_EQ(camera.cameraType, Batter_View_01);
}

TEST_F(GameCameraTest, SimulatedMatchKeepsItsShot) {
    camera.ActiveSimulationCamera();
    camera.ActiveCamera(CameraType::TraceCamera_02);
    EXPECT_EQ(camera.cameraType, CameraType::SimulationCamera_01);
}

TEST_F(GameCameraTest, ShakeEndsWithItsShot) {
    camera.ActiveCamera(CameraType::Batter_View_01);
    camera.Shake();
    Run(0.07f);
    EXPECT_NEAR(lens->fieldOfView, 43.4f, 0.2f);
    camera.ActiveCamera(CameraType::Batter_View_04);
    Run(0.1f);
    EXPECT_EQ(lens->fieldOfView, 27);
}

TEST_F(GameCameraTest, CloseUpStaysSharpWhenTheBallChangesHands) {
    auto volume = Stage::Create("Volume", &object).Add<PostVolume>();
    camera.Initialize();
    SceneObject& pitcher = Stage::Create("Pitcher");
    pitcher.SetPosition({0, 0.25f, 18.44f});
    camera.ActiveCamera(CameraType::P_SO_R, false, &pitcher);
    camera.SetTarget(&Stage::Create("Catcher"));
    Run(0.5f);
    EXPECT_TRUE(volume->depthOfField.active);
    EXPECT_NEAR(volume->depthOfField.distance, 6.8f, 0.3f);
}

TEST_F(GameCameraTest, SwingsAwayFromABattedBallAndEndsOnWhereItLands) {
    auto& ball = Engine::Instance::BALL_MANAGER();
    ball.CreateBall();
    ball.OnHit({0, 0.8f, 0});
    ball.MakeHitBall({0, 0.8f, 0}, 28, 20, 420);
    Engine::Instance::INFO_CONTAINER().hitResult = HitResult::Homerun;
    camera.ActiveCamera(CameraType::TraceCamera_02);
    ball.ballPhysics.UpdatePosition(8);
    Run(8);
    EXPECT_LT(object.Position().x, -3);
    EXPECT_GT(glm::dot(lens->forward(), Engine::Unit(ball.ballPhysics.GetImpactPosition(0) - object.Position())),
              0.995f);
}

TEST_F(GameCameraTest, SeesWhoWaitsForAHighFlyBeforeTheWall) {
    constexpr float head = 1.85f, toWall = 10;  // metres
    auto& ball = Engine::Instance::BALL_MANAGER();
    ball.CreateBall();
    ball.OnHit({0, 0.8f, 0});
    ball.MakeHitBall({0, 0.8f, 0}, 45, -20, 330);
    camera.ActiveCamera(CameraType::TraceCamera_02);
    Run(ball.ballPhysics.GetImpactTime(0));
    const Vec3 eye = object.Position();
    const float away = Engine::FlatDistance(eye, ball.ballPhysics.GetImpactPosition(0));
    const float grassBehindHim = away * head / (eye.y - head);
    EXPECT_GT(grassBehindHim, toWall);
}

TEST_F(GameCameraTest, IsDrawnFromBetweenItsSteps) {
    camera.ActiveCamera(CameraType::Batter_View_01);
    camera.rig.move->Set({10, 1, -3}, 0, 1);
    Run(0.2f);
    float before = lens->ToView().at.x;
    for (int frame = 0; frame < 20; ++frame) {
        Stage::Frame(1 / 144.0);
        const float now = lens->ToView().at.x;
        EXPECT_GT(now, before);
        before = now;
    }
}

TEST_F(GameCameraTest, EveryCutHasItsShotAndEveryShotItsClip) {
    CameraSetter shots;
    shots.LoadCameraData(true);
    for (auto& cut : IngameDirectionConditionTBL::GetDatas()) {
        if (!cut.camType.value) continue;
        auto* shot = shots.GetCameraData(*cut.camType.value);
        EXPECT_TRUE(shot && (shot->clip || shot->animationClip == "-")) << NameOf(*cut.camType.value);
    }
}
}  // namespace
}  // namespace Match
