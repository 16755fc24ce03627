#pragma once
#include "presentation/camera/Transition.h"

// Turns its object after a point that moves from one place in the world to another.
class SmoothPositionLook : public Transition<Vec3> {
public:
    void Set(Vec3 vOrig, Vec3 vTarget, float fDelay, float fDuration) { Start(vOrig, vTarget, fDelay, fDuration); }

protected:
    void Apply(float weight) override;

    FIELDS(Component)
};
