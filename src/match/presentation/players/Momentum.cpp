#include "match/presentation/players/Momentum.h"

#include "engine/core/Geometry.h"
#include "engine/field/CalculateUtility.h"

void Momentum::Step(Vec3 place, Vec3 velocity, bool isCatching) {
    constexpr float stands = 0.1f, runs = 2.5f, fastest = 7, elbowRoom = 0.7f;
    constexpr Vec3 chest{0, 1, 0};
    const bool isHalted = isCatching && glm::length(velocity) < stands && glm::length(last) > stands;
    // He may have arrived in the middle of a step.
    const Vec3 before = glm::length(last) > glm::length(secondLast) ? last : secondLast;
    secondLast = std::exchange(last, velocity);
    if (!isHalted || glm::length(before) < runs) return;

    const float wall =
        Engine::CalculateUtility::GetFenceImpactDistance(place + chest, Engine::Heading(before)).distance;
    const float room = wall < 0 ? std::numeric_limits<float>::max() : std::max(wall - elbowRoom, 0.0f);
    left = Engine::Unit(before) * std::min({glm::length(before), fastest, std::sqrt(2 * brake * room)});
}

void Momentum::Dodge(Vec3 way, float seconds) {
    constexpr float quickest = 5;
    const Vec3 rest = way - ahead_;
    left = Engine::Unit(rest) * std::min(glm::length(rest) / seconds, quickest);
}

Vec3 Momentum::Advance(float seconds) {
    const Vec3 velocity = left;
    ahead_ += velocity * seconds;
    const float speed = glm::length(left), lost = brake * seconds;
    left = speed > lost ? left * (1 - lost / speed) : Vec3(0);
    return velocity;
}
