#include "match/presentation/ball/ShownFlight.h"

#include "engine/defense/Plans.h"

namespace Match {
namespace {
// When one that the infielders may lunge for is past them. They do it by the game's ball.
float TimePastInfield(const Engine::BallPhysics& ball) {
    constexpr float infield = 33, reach = 4;  // metres
    const float time = ball.Calc_Distance_Time(infield);
    return time > 0 && ball.GetPosition(time).y < reach ? time : ball.LiveTime;
}
}  // namespace

void ShownFlight::GoOn(float seconds) {
    constexpr float slowest = 0.7f, beforeCatch = 0.9f;  // of its speed, and of the time until then
    constexpr float longest = 2.5f;                      // seconds
    const auto& plan = Engine::Plans::Catch();
    launch = Engine::Instance::BALL_MANAGER().trailKey;
    until = std::min(longest, TimePastInfield(Engine::Plans::Ball()));
    if (plan.SetupDone) until = std::min(until, beforeCatch * plan.Time());
    lead = std::min(seconds, (1 - slowest) * until);
}

bool ShownFlight::isAhead() const {
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    return ball.trailKey == launch && ball.ballType == Engine::BallType::HitBall && ball.ballPhysics.ActionTime < until;
}

float ShownFlight::Time() const {
    const float time = Engine::Plans::Ball().ActionTime;
    return isAhead() ? time + lead * (1 - time / until) : time;
}

Vec3 ShownFlight::Place() const {
    return isAhead() ? Engine::Plans::Ball().GetPosition(Time()) : Engine::Instance::BALL_MANAGER().GetBallPos();
}
}  // namespace Match
