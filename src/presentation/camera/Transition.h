#pragma once
#include "runtime/object/Component.h"

// Eases a value of the camera from one to another, after a delay. It stands still with the match.
template <class T>
class Transition : public Component {
public:
    float delay = 0, duration = 0, playbackTime = 0;  // in seconds; it runs while it has a duration
    T orig{}, target{};

    void Stop() { delay = duration = playbackTime = 0; }

protected:
    void Start(const T& from, const T& to, float fDelay, float fDuration) {
        orig = from;
        target = to;
        delay = fDelay;
        duration = fDuration;
        playbackTime = 0;
    }
    virtual bool hasTarget() const { return true; }
    // The weight runs from 0 to 1.
    virtual void Apply(float weight) = 0;

    void OnStep() override;
};

extern template class Transition<float>;
extern template class Transition<Vec3>;
extern template class Transition<Quat>;
