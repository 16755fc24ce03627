#include "presentation/camera/SmoothLookAt.h"

#include "facts/match/Pause.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

COMPONENT(SmoothLookAt)

void SmoothLookAt::OnLateFrame() {
    if (Match::Instance::isPaused || !target) return;
    Quat before = object().WorldRotation();
    object().LookAt(target->WorldPosition() + offset);
    float share = std::min(Clock::Delta() * damping, 1.0f);
    if (smooth) object().SetWorldRotation(glm::slerp(before, object().WorldRotation(), share));
}
