#pragma once
#include "presentation/camera/Transition.h"

// Turns its object.
class SmoothRotate : public Transition<Quat> {
public:
    void Set(Quat qOrig, Quat qTarget, float fDelay, float fDuration) { Start(qOrig, qTarget, fDelay, fDuration); }

protected:
    void Apply(float weight) override;

    FIELDS(Component)
};
