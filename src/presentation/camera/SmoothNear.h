#pragma once
#include "presentation/camera/Transition.h"

class Camera;

// Moves the plane before which its camera sees nothing.
class SmoothNear : public Transition<float> {
public:
    void Set(float fOrig, float fTarget, float fDelay, float fDuration);

protected:
    void OnCreated() override;
    bool hasTarget() const override { return bool(_myCamera); }
    void Apply(float weight) override;

private:
    Ref<Camera> _myCamera;

    FIELDS(Component)
};
