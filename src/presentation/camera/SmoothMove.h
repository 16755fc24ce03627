#pragma once
#include "presentation/camera/Transition.h"

// Moves its object to a place in the world.
class SmoothMove : public Transition<Vec3> {
public:
    void Set(Vec3 vTarget, float fDelay, float fDuration);

protected:
    void Apply(float weight) override;

    FIELDS(Component)
};
