#pragma once
#include "presentation/camera/Transition.h"

class Camera;

// Widens or narrows what its camera sees.
class SmoothFov : public Transition<float> {
public:
    // In degrees; an origin below 0 is the view as it is.
    void Set(float fOrig, float fTarget, float fDelay, float fDuration);

protected:
    void OnCreated() override;
    bool hasTarget() const override { return bool(_myCamera); }
    void Apply(float weight) override;

private:
    Ref<Camera> _myCamera;

    FIELDS(Component)
};
