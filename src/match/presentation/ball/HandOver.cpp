#include "match/presentation/ball/HandOver.h"

#include "engine/core/Geometry.h"
#include "engine/defense/Plans.h"
#include "match/flow/Instance.h"

// Around the horn nobody plans to catch it.
float HandOver::UntilThrowIsCaught() {
    if (!Match::Instance::isValid()) return 0;
    if (Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall) return 0;
    const auto& plan = Engine::Plans::Receive();
    const float arrival = plan.isRunning() ? plan.Info.ActionTime : Engine::Plans::Throw().Info.ArrivalTime();
    return arrival - Engine::Instance::DEFENSE_MANAGER().CurTime;
}

bool HandOver::Follow(const SceneObject* drawnHolder) {
    const bool isOther = holder != drawnHolder;
    holder = drawnHolder;
    return isOther;
}

// Until the rewind the fielders' clock is ahead of the ball's: a hard hit is caught early, and flies on to the glove.
bool HandOver::FliesOn(float battedSpeed) const {
    constexpr float hardHit = 15;
    return holder && battedSpeed > hardHit;
}

void HandOver::Begin(Vec3 way, float battedSpeed) {
    constexpr float farthest = 2.5f, mostSecondsEarly = 0.25f;
    const bool isNear = glm::length(way) < (FliesOn(battedSpeed) ? battedSpeed * mostSecondsEarly : farthest);
    offset = isNear ? way : Vec3(0);
}

void HandOver::GoOn(float seconds, float battedSpeed) {
    constexpr float inTheAir = 0.06f, inHand = 0.025f;  // seconds in which most of the way is gone
    const float untilCaught = holder ? 0 : UntilThrowIsCaught();
    if (FliesOn(battedSpeed))
        offset -= Engine::Unit(offset) * std::min(glm::length(offset), battedSpeed * seconds);
    else if (untilCaught > seconds)
        offset *= 1 - seconds / untilCaught;  // straight from the drawn hand, and not through who threw it
    else
        offset *= std::exp(-seconds / (holder ? inHand : inTheAir));
}
