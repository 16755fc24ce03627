#include "match/presentation/ball/FallingBall.h"

#include "engine/defense/Plans.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/HomeRunEnd.h"
#include "runtime/base/Clock.h"

namespace {
bool HitsBatter() { return Match::Instance::isValid() && Match::Instance::gameInfo().isHitByPitch(); }

bool IsHomeRunDown() {
    return Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall && Engine::Plans::IsLeavingPark() &&
           Engine::Plans::Ball().ActionTime >= HomeRunEnd::Now().time;
}
}  // namespace

std::optional<FallingBall> FallingBall::Begin(const BallOnField& ball) {
    constexpr float ribs = 0.25f, radius = 0.037f;
    constexpr Vec3 offHim{1.3f, 1.8f, 1.6f};
    FallingBall fall;
    const Vec3 next = ball.now + (ball.now - ball.before);
    if (HitsBatter() && ball.isThere && ball.isPitched() && next.z < ribs) {
        fall.isPitch = true;
        fall.place = {Vec2(ball.now), ribs};
        fall.velocity = offHim * Vec3(ball.now.x < 0 ? 1 : -1, 1, 1);
        fall.ground = radius;
        return fall;
    }
    if (!IsHomeRunDown() || HomeRunEnd::Now().velocity == Vec3(0)) return std::nullopt;
    const HomeRunEnd& end = HomeRunEnd::Now();
    fall.place = end.place;
    fall.velocity = end.velocity;
    fall.ground = end.last.y;
    return fall;
}

bool FallingBall::isOver() const {
    using enum Engine::BallType;
    const Engine::BallType type = Engine::Instance::BALL_MANAGER().ballType;
    return isPitch ? !HitsBatter() : type != HitBall && type != None;
}

Vec3 FallingBall::Fall() {
    constexpr float gravity = 9.81f;
    constexpr Vec3 offTheGround{0.6f, -0.35f, 0.6f};  // what it keeps of its speed
    if (isTaken) return place;
    velocity.y -= gravity * Clock::step;
    place += velocity * Clock::step;
    if (velocity.y > 0 || place.y > ground) return place;
    isTaken = !isPitch;
    if (isTaken) return place;
    place.y = ground;
    velocity *= offTheGround;
    return place;
}
