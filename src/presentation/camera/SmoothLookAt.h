#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// Turns its object after another one, softly.
class SmoothLookAt : public Component {
public:
    Ref<SceneObject> target;
    Vec3 offset{0};      // from the target
    bool smooth = true;  // or it looks straight there
    float damping = 3;   // the share of the way that it turns in a second

    void SetTarget(Ref<SceneObject> targetObj) { target = targetObj; }
    void SetOffset(Vec3 offsetPos) { offset = offsetPos; }
    void SetDamping(float value) { damping = value; }

protected:
    void OnLateFrame() override;

    FIELDS(Component, target, offset, smooth, damping)
};
