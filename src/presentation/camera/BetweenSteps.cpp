#include "presentation/camera/BetweenSteps.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"

COMPONENT(BetweenSteps)

namespace {
Camera::Pose MixPoses(const Camera::Pose& from, const Camera::Pose& to, float share) {
    return {glm::mix(from.at, to.at, share), Nlerp(from.turn, to.turn, share),
            glm::mix(from.fieldOfView, to.fieldOfView, share)};
}
}  // namespace

void BetweenSteps::Cut(bool movesInSteps) {
    isOn = movesInSteps;
    latest.reset();
    object().Get<Camera>()->shownPose.reset();
}

void BetweenSteps::OnStep() {
    ++steps;
    stepTime = Clock::GameTime();
}

void BetweenSteps::OnLateFrame() {
    int made = std::exchange(steps, 0);
    if (!isOn) return;
    auto camera = object().Get<Camera>();
    if (made > 0 || !latest) {
        Camera::Pose now = camera->pose();
        before = latest ? MixPoses(now, *latest, 1.0f / made) : now;
        latest = now;
    }
    camera->shownPose =
        MixPoses(before, *latest, std::clamp(float(Clock::GameTime() - stepTime) / Clock::step, 0.0f, 1.0f));
}
