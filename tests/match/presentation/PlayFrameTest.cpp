#include "match/presentation/camera/PlayFrame.h"

#include <gtest/gtest.h>

#include "engine/core/Geometry.h"
#include "runtime/base/Clock.h"

namespace Match {
namespace {
constexpr Vec3 eye{4, 20, -14}, leftField{-25, 0.9f, 75}, shortstop{-9, 0.9f, 38}, second{0, 0, 38.8f};
constexpr float closest = 10;

// In half heights of the picture, from its middle: to the right and up.
Vec2 InPicture(const PlayFrame& frame, const PlayFrame::Scene& scene, Vec3 point) {
    const Vec3 ahead = glm::normalize(frame.LookAt(scene) - scene.eye);
    const Vec3 right = glm::normalize(glm::cross(Vec3(0, 1, 0), ahead)), way = point - scene.eye;
    return Vec2(glm::dot(way, right), glm::dot(way, glm::cross(ahead, right))) / glm::dot(way, ahead) /
           std::tan(glm::radians(frame.fieldOfView() / 2));
}

bool IsSeen(Vec2 place) { return std::abs(place.x) < 16 / 9.0f && std::abs(place.y) < 1; }

PlayFrame Settled(const PlayFrame::Scene& scene) {
    PlayFrame frame;
    frame.Start(closest);
    for (float time = 0; time < 4; time += Clock::step) frame.Keep(scene, Clock::step);
    return frame;
}

TEST(PlayFrameTest, ShowsTheBallAndTheLeadRunnerWhileHeIsNearIt) {
    struct Case {
        const char* name;
        PlayFrame::Scene scene;
        bool isClose, showsRunner;
    };
    const Case cases[] = {
        {"a catch", {eye, leftField, leftField, {}}, true, false},
        {"a high fly", {eye, leftField, Vec3(-10, 35, 35), {}}, false, false},
        {"a pop-up over the plate", {eye, {2, 0.9f, 8}, Vec3(1, 40, 6), {}}, false, false},
        {"a runner passes the shortstop", {eye, shortstop, {}, Vec3(2, 0, 38)}, false, true},
        {"a fly about to come down", {eye, leftField, Vec3(-22, 12, 66), {}, leftField}, true, false},
        {"a relay man's throw is late", {eye, {20, 0.9f, 52}, {}, Vec3(2, 0, 38)}, true, false},
        {"the same, and his slide", {eye, {20, 0.9f, 52}, {}, Vec3(2, 0, 38), {}, false, false, {}, second}, false, true},
        {"a runner far from the ball", {eye, {40, 0.9f, 70}, {}, Vec3(-19, 0, 19)}, true, false},
        {"the same, safe at his base", {eye, {40, 0.9f, 70}, {}, Vec3(-19, 0, 19), {}, false, true}, true, true},
    };
    for (auto& [name, scene, isClose, showsRunner] : cases) {
        SCOPED_TRACE(name);
        const PlayFrame frame = Settled(scene);
        EXPECT_TRUE(scene.isRunnerHome || IsSeen(InPicture(frame, scene, scene.ball.value_or(scene.play))));
        EXPECT_EQ(frame.fieldOfView() < closest + 0.1f, isClose);
        EXPECT_EQ(scene.runner && IsSeen(InPicture(frame, scene, *scene.runner)), showsRunner);
    }
}

TEST(PlayFrameTest, ShowsAHighFlyWithWhoWaitsForItAndClosesInAsItComesDown) {
    constexpr Vec3 above{4, 40, -14}, top{-10, 33, 40}, onHisWay{-20, 0, 80}, head{0, 1.85f, 0};
    PlayFrame::Scene scene{above, leftField, top, {}};
    scene.fielder = onHisWay;
    PlayFrame frame = Settled(scene);
    auto height = [&] {
        return InPicture(frame, scene, *scene.fielder + head).y - InPicture(frame, scene, *scene.fielder).y;
    };
    const float small = height();
    float before = frame.fieldOfView(), speed = 0;
    for (float share = 0; share < 1; share += Clock::step / 2) {
        scene.ball = glm::mix(top, leftField, Vec3(share, share * share, share));
        scene.fielder = glm::mix(onHisWay, Engine::Flat(leftField), share);
        frame.Keep(scene, Clock::step);
        EXPECT_TRUE(IsSeen(InPicture(frame, scene, *scene.ball))) << share;
        EXPECT_TRUE(IsSeen(InPicture(frame, scene, *scene.fielder))) << share;
        const float change = frame.fieldOfView() - std::exchange(before, frame.fieldOfView());
        EXPECT_LT(std::abs(change - std::exchange(speed, change)), 0.5f) << share;
    }
    EXPECT_GT(height(), 2 * small);
}

TEST(PlayFrameTest, FollowsARunnerSoftly) {
    PlayFrame::Scene scene{eye, shortstop, {}, {}};
    PlayFrame frame = Settled(scene);
    scene.runner = Vec3(2, 0, 38);
    const float before = frame.fieldOfView();
    frame.Keep(scene, Clock::step);
    EXPECT_GT(frame.fieldOfView(), before);
    EXPECT_LT(frame.fieldOfView(), before + 2);
}

TEST(PlayFrameTest, SwingsSoftlyAfterAThrowAndNeverLosesIt) {
    constexpr Vec3 first{19, 1.5f, 19};
    constexpr float flight = 1.1f, hardest = 0.4f;  // seconds; degrees by which one step may turn farther than the last
    PlayFrame::Scene scene{eye, shortstop, shortstop, {}};
    PlayFrame frame = Settled(scene);
    auto heading = [&] { return Engine::Heading(frame.LookAt(scene) - eye); };
    float before = heading(), speed = 0;
    for (float time = 0; time < 2 * flight; time += Clock::step) {
        scene.play = glm::mix(shortstop, first, std::min(time / flight, 1.0f));
        scene.ball = scene.play;
        scene.isThrown = time < flight;
        frame.Keep(scene, Clock::step);
        const float turned = heading() - std::exchange(before, heading());
        EXPECT_LT(std::abs(turned - std::exchange(speed, turned)), hardest) << time;
        EXPECT_TRUE(IsSeen(InPicture(frame, scene, *scene.ball))) << time;
    }
}
}  // namespace
}  // namespace Match
