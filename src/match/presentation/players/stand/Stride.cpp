/*
 * Keeps three offsets between a man's place in the game and where he is seen, and way() adds them
 * up: one to make room, one to walk off and one for running on. Step, Dodge and WalkFrom set them
 * going, and the three Go methods move them on by a frame and answer with the velocity to show.
 */
#include "match/presentation/players/stand/Stride.h"

#include "engine/core/Geometry.h"
#include "engine/field/CalculateUtility.h"

void Stride::Step(Vec3 place, Vec3 velocity, bool isCatching) {
    constexpr float stands = 0.1f, runs = 2.5f, fastest = 7, elbowRoom = 0.7f;
    constexpr Vec3 chest{0, 1, 0};
    const bool isHalted = isCatching && glm::length(velocity) < stands && glm::length(last) > stands;
    // He may have arrived in the middle of a step.
    const Vec3 before = glm::length(last) > glm::length(secondLast) ? last : secondLast;
    // Only now, as the test and the choice above need the velocities from before the halt.
    secondLast = std::exchange(last, velocity);
    if (!isHalted || glm::length(before) < runs) return;

    const float wall =
        Engine::CalculateUtility::GetFenceImpactDistance(place + chest, Engine::Heading(before)).distance;
    const float room = wall < 0 ? std::numeric_limits<float>::max() : std::max(wall - elbowRoom, 0.0f);
    // No faster than the brake can stop in the room left: 1 m allows the root of 2 * 11 * 1, about
    // 4.7 m/s.
    left = Engine::Unit(before) * std::min({glm::length(before), fastest, std::sqrt(2 * brake * room)});
}

void Stride::Dodge(Vec3 way, float seconds) {
    constexpr float quickest = 5;
    const Vec3 rest = way - ahead_;
    left = Engine::Unit(rest) * std::min(glm::length(rest) / seconds, quickest);
}

// Takes 0.8 s for up to 3.52 m; beyond that 4.4 m/s is the limit and he needs longer.
void Stride::WalkFrom(Vec3 way) {
    constexpr float walkTime = 0.8f, fastest = 4.4f;
    away += way;
    walkSpeed = std::min(glm::length(away) / walkTime, fastest);
}

void Stride::WalkBack() {
    // Before Halt clears it, the way he ran on becomes way to walk, so he is still seen in the
    // same spot.
    WalkFrom(ahead_);
    Halt();
}

void Stride::Halt() { ahead_ = left = last = secondLast = Vec3(0); }

// Who dives back to a base from beyond doesn't wait until he is passed there: he starts back at once, so much slower.
Vec3 Stride::GoToPlace(float seconds, Vec3 velocity, float due) {
    if (away == Vec3(0)) return away;
    const Vec3 way = Engine::Unit(away);
    const float distance = glm::length(away);
    const bool isPassed = due > 0 && glm::dot(velocity, way) > 0;
    const float speed = isPassed ? std::min(distance / due, walkSpeed) : walkSpeed, step = speed * seconds;
    away = distance > step ? away - way * step : Vec3(0);  // to the last hair: on his way back he can't slide or dive
    return -way * speed;
}

Vec3 Stride::GoAside(Vec3 wanted, float seconds, bool isUrgent) {
    constexpr float sideStepTime = 0.15f, toBagTime = 0.08f, fastestToBag = 4, fastest = 9, shifts = 0.5f, steps = 1.5f;
    if (seconds <= 0) return Vec3(0);
    const Vec3 way = wanted - aside;
    // At least the whole frame, or a long one would carry him past the wanted place.
    const float time = std::max(isUrgent ? toBagTime : sideStepTime, seconds);
    const float speed = std::min(glm::length(way) / time, isUrgent ? fastestToBag : fastest);
    const Vec3 velocity = Engine::Unit(way) * speed;
    aside += velocity * seconds;
    return isUrgent ? velocity : velocity * glm::smoothstep(shifts, steps, speed);
}

Vec3 Stride::GoAhead(float seconds) {
    const Vec3 velocity = left;
    ahead_ += velocity * seconds;
    const float speed = glm::length(left), lost = brake * seconds;
    left = speed > lost ? left * (1 - lost / speed) : Vec3(0);
    return velocity;
}
