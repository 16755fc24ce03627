#include "presentation/camera/SmoothZoomIn.h"

#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"

COMPONENT(SmoothZoomIn)

void SmoothZoomIn::OnLateFrame() {
    auto camera = object().Get<Camera>();
    if (!target || !camera) return;
    constexpr float wide = 50, narrow = 10, farthest = 50;  // degrees, and metres
    Vec3 way = target->WorldPosition() - object().WorldPosition();
    camera->fieldOfView = glm::mix(wide, narrow, std::min(glm::length(Vec2(way.x, way.z)) / farthest, 1.0f));
}
