#include "presentation/camera/Transition.h"

#include "facts/match/Pause.h"
#include "runtime/base/Clock.h"

template <class T>
void Transition<T>::OnStep() {
    if (Match::Instance::isPaused || duration <= 0 || !hasTarget()) return;
    playbackTime += Clock::step;
    float played = playbackTime - delay;
    if (played < 0) return;
    constexpr float rounding = 1e-4f;  // many steps make a duration
    bool ends = played >= duration - rounding;
    Apply(ends ? 1 : std::clamp(0.5f + 0.5f * std::atan(glm::pi<float>() * (played / duration - 0.5f)), 0.0f, 1.0f));
    if (ends) Stop();
}

template class Transition<float>;
template class Transition<Vec3>;
template class Transition<Quat>;
