#include "runtime/object/Reflect.h"

// Keeps a shadow on the ground below somebody.
class ShadowFollow : public Component {
public:
    Ref<SceneObject> TargetTransform;

protected:
    void OnFrame() override {
        if (!TargetTransform) return;
        Vec3 place = TargetTransform->WorldPosition();
        object().SetWorldPosition({place.x, 0.005f, place.z});
    }

    FIELDS(Component, TargetTransform)
};

COMPONENT(ShadowFollow)
