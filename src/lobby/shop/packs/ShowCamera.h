#pragma once
#include "runtime/base/Math.h"
#include "runtime/object/Component.h"

class Camera;

namespace Shop {
// A camera on a rail. Each time it is shown it rides from one end to the other, fast at first.
class ShowCamera : public Component {
public:
    void Ride(float seconds, bool isMirrored);  // its places are those for a right-hander

protected:
    void OnFrame() override;

private:
    void Place();

    Ref<Camera> camera;
    Vec3 from{0}, to{0}, lookFrom{0}, lookTo{0};
    float time = 0, length = 1, side = 1;

    FIELDS(Component, camera, from, to, lookFrom, lookTo)
};
}  // namespace Shop
