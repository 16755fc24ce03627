#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// The farther away its target is over the ground, the narrower its camera looks.
class SmoothZoomIn : public Component {
public:
    Ref<SceneObject> target;

    void SetTarget(Ref<SceneObject> targetObj) { target = targetObj; }

protected:
    void OnLateFrame() override;

    FIELDS(Component, target)
};
