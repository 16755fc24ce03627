/*
 * Adds the camera's smoothing components to a bare camera and steps game time in small frames,
 * checking where each value stands at a known moment. The expected numbers follow from the frame
 * count times the frame length, so changing either shifts them all. The last test follows the
 * focus distance through a post volume instead.
 */
#include <gtest/gtest.h>

#include "facts/match/Pause.h"
#include "presentation/camera/DepthOfFieldSetter.h"
#include "presentation/camera/SmoothFov.h"
#include "presentation/camera/SmoothLookAt.h"
#include "presentation/camera/SmoothMove.h"
#include "presentation/camera/SmoothNear.h"
#include "presentation/camera/SmoothPositionLook.h"
#include "presentation/camera/SmoothZoomIn.h"
#include "runtime/object/Stage.h"
#include "runtime/world/Camera.h"
#include "runtime/world/PostVolume.h"

namespace {
struct SmoothCameraTest : testing::Test {
    void SetUp() override { camera = Stage::Create("camera").Add<Camera>(); }
    void TearDown() override {
        // The flag is static, so a pause left on would hold up the camera of the next test.
        Match::Instance::isPaused = false;
        Stage::Clear();
    }
    static void Steps(int count) {
        for (int i = 0; i < count; ++i) Stage::Frame(0.02);
    }
    static bool IsNear(Vec3 a, Vec3 b) { return glm::distance(a, b) < 1e-3f; }

    Ref<Camera> camera;
};
}  // namespace

TEST_F(SmoothCameraTest, TheViewNarrowsInAnEase) {
    auto fov = camera->object().Add<SmoothFov>();
    // The -1 means from the present value, here 60. The move waits 0.5 s and then takes 1 s.
    fov->Set(-1, 30, 0.5f, 1);
    Steps(24);
    EXPECT_FLOAT_EQ(camera->fieldOfView, 60) << "it waits";
    // 24 + 13 frames are 0.74 s, so 0.24 s of the move have passed. A steady pace would already be
    // at 52.8, outside the tolerance; the ease is slower at first and stands near 55.
    Steps(13);
    EXPECT_NEAR(camera->fieldOfView, 60 - 30 * 0.167f, 0.8f);
    Match::Instance::isPaused = true;
    // This second must not count. The next 13 frames then bring the move to 0.5 s, its middle, at
    // 45 degrees.
    Steps(50);
    Match::Instance::isPaused = false;
    Steps(13);
    EXPECT_NEAR(camera->fieldOfView, 45, 0.8f);
    Steps(26);
    EXPECT_FLOAT_EQ(camera->fieldOfView, 30);
    EXPECT_EQ(fov->duration, 0) << "it is idle";
}

TEST_F(SmoothCameraTest, OthersMoveTurnAndStop) {
    auto move = camera->object().Add<SmoothMove>();
    auto look = camera->object().Add<SmoothPositionLook>();
    auto clip = camera->object().Add<SmoothNear>();
    camera->object().SetPosition({0, 0, -10});
    move->Set({0, 0, 0}, 0, 1);
    look->Set({0, 0, 5}, {5, 0, 0}, 0, 1);
    // Here -1 is a real start, unlike in SmoothFov: half-way from -1 to 1 is 0.
    clip->Set(-1, 1, 0, 1);
    Steps(25);
    EXPECT_NEAR(camera->object().Position().z, -5, 0.3f);
    EXPECT_NEAR(camera->nearPlane, 0, 0.1f) << "below 0 is below 0";
    // The near plane must stay where it is while the other two run on to their ends. Unstopped, it
    // would be at 1 after the next 26 frames.
    clip->Stop();
    Steps(26);
    EXPECT_TRUE(IsNear(camera->object().Position(), {0, 0, 0}));
    EXPECT_TRUE(IsNear(camera->forward(), {1, 0, 0}));
    EXPECT_NEAR(camera->nearPlane, 0, 0.1f);
}

TEST_F(SmoothCameraTest, FollowersKeepTheirTarget) {
    SceneObject& ball = Stage::Create("ball");
    // Level distance is 30, true distance about 104. The view angle has to come from the 30.
    ball.SetPosition({30, 100, 0});
    camera->object().Add<SmoothZoomIn>()->SetTarget(&ball);
    auto look = camera->object().Add<SmoothLookAt>();
    look->SetTarget(&ball);
    // Takes the ball's height off again, so the aim is (30, 0, 0), a quarter turn from where the
    // camera starts.
    look->SetOffset({0, -100, 0});
    Stage::Frame(0.1);
    EXPECT_NEAR(camera->fieldOfView, 26, 0.01f) << "height doesn't count";
    // Measured from +z towards +x: 27 of the 90 degrees are done after 0.1 s.
    EXPECT_NEAR(glm::degrees(std::atan2(camera->forward().x, camera->forward().z)), 27, 0.1f);
    look->smooth = false;
    Stage::Frame(0.1);
    EXPECT_TRUE(IsNear(camera->forward(), {1, 0, 0}));
}

TEST_F(SmoothCameraTest, FocusStaysOnWhatAShotWants) {
    SceneObject& group = Stage::Create("group");
    // Without a PostVolume below the group there is nothing to set, and no setter comes back.
    EXPECT_FALSE(DepthOfFieldSetter::Setup({}, group));
    auto& dof = Stage::Create("volume", &group).Add<PostVolume>()->depthOfField;
    auto setter = DepthOfFieldSetter::Setup({}, group);
    ASSERT_TRUE(setter);
    SceneObject& ball = Stage::Create("ball");
    // The true distance is 13, but the camera looks along +z from the origin, so the focus must be
    // 12.
    ball.SetPosition({3, 4, 12});
    using DOF = CameraFocus;

    DOF focus{DOF::FocusType::Object, {}, 7, 2.8f, 85};
    setter->Apply(focus, {});
    EXPECT_FALSE(dof.active) << "there is nothing to look at";
    setter->Apply(focus, &ball);
    EXPECT_TRUE(dof.active);
    EXPECT_FLOAT_EQ(dof.distance, 12) << "along the view";
    EXPECT_FLOAT_EQ(dof.focalLength, 85);
    // Moved without another Apply: the setter itself has to follow the ball on the next frame.
    ball.SetPosition({3, 4, 20});
    Stage::Frame(0.02);
    EXPECT_FLOAT_EQ(dof.distance, 20);
    // Now the fixed 7 counts, and the ball is ignored although it is still passed in.
    focus.focusType = DOF::FocusType::Distance;
    setter->Apply(focus, &ball);
    Stage::Frame(0.02);
    EXPECT_FLOAT_EQ(dof.distance, 7);
    setter->Apply({}, &ball);
    EXPECT_FALSE(dof.active);
}
