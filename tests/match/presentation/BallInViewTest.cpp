#include "engine/ball/BallManager.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "runtime/world/Camera.h"
#include "tests/match/MatchFixture.h"

namespace {
using namespace Match;

// A match with its camera: how long a ball in play flies, and how much of that out of the picture.
struct BallInViewTest : MatchTest {
    void Look() {
        const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
        const bool isFree = ball.ballType == Engine::BallType::HitBall || ball.ballType == Engine::BallType::ThrowBall;
        const GameStateType state = Instance::gameMgr->GetGameState();
        if ((state != GameStateType::Hit && state != GameStateType::Control) || !isFree) return;
        const Camera::Pose pose = camera->pose();
        const Vec3 way = glm::conjugate(pose.turn) * (ball.GetBallPos() - pose.at);
        const Vec2 place = Vec2(way) / way.z / std::tan(glm::radians(pose.fieldOfView / 2));
        flown += Clock::step;
        if (way.z < 0 || std::abs(place.x) > 16 / 9.0f || std::abs(place.y) > 1) unseen += Clock::step;
    }

    Ref<Camera> camera;
    float flown = 0, unseen = 0;
};
}  // namespace

TEST_F(BallInViewTest, StaysInThePictureFromTheBatToTheLastGlove) {
    struct Case {
        const char* name;
        BattedBall ball;
        float leastFlown;
    };
    constexpr Case cases[] = {
        {"a high fly", {150, 38, -10}, 4},
        {"a pop-up", {110, 70, -20}, 3},
        {"a grounder", {130, -4, -20}, 1},
        {"a single, and the throw", {140, 12, -12}, 2},
        {"a ball into the corner", {150, 18, 38}, 2},
        {"a home run", {165, 32, 30}, 3},
        {"a long home run", {185, 30, 5}, 3},
    };
    for (const Case& hit : cases) {
        SCOPED_TRACE(hit.name);
        flown = unseen = 0;
        camera = Stage::Create("BatterCamera").Add<Camera>();
        game.emplace(Exhibition{.seed = 3}, Standing{.runners = "1"});
        game->afterStep = [this] { Stage::Frame(Clock::step), Look(); };
        game->PlayTurn(Script::Hit(hit.ball));
        EXPECT_GT(flown, hit.leastFlown);
        EXPECT_LT(unseen, 0.1f);
        game.reset();
    }
}
