#include "match/presentation/players/stand/BagStory.h"

#include "match/presentation/players/Doing.h"
#include "runtime/base/Clock.h"

// Once he has tagged, he leaves the base to the man who gets up there, until the game has him elsewhere.
void BagStory::Step(const Doing& doing, float moved) {
    using enum Doing::Task;
    constexpr float unnoticed = 0.01f;
    const bool hasTagged = doing.task == Tag && doing.hasTagged;
    const bool staysBack = sinceTag > 0 && (doing.task == Tag || doing.task == None) && moved < unnoticed;
    sinceTag = glm::clamp(sinceTag + (hasTagged || staysBack ? Clock::step : -Clock::step), 0.0f, stepsFor);
}

float BagStory::backAway() const {
    constexpr float farthest = 0.9f;
    return farthest * glm::smoothstep(0.0f, stepsFor, sinceTag);
}

// Who has left second waits off the way to third.
Vec3 BagStory::Beside(Vec3 place, Vec3 velocity) const {
    constexpr Vec3 offTheWayToThird{0, 0, 0.7f};
    constexpr float insideTheDiamond = 38, stands = 1;  // metres, m/s
    const bool isAtRest = glm::length(velocity) < stands;
    return leavesSecond && isAtRest && place.z > insideTheDiamond ? offTheWayToThird : Vec3(0);
}
