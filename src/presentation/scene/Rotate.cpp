#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

// Spins its object around the upright axis.
class Rotate : public Component {
protected:
    void OnStarted() override { angle = glm::degrees(glm::eulerAngles(object().Rotation())); }
    void OnFrame() override {
        angle.y += Clock::Delta() * 100;
        object().SetRotation(Quat(glm::radians(angle)));
    }

private:
    Vec3 angle{0};

    FIELDS(Component)
};

COMPONENT(Rotate)
