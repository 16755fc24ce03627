#include "lobby/shop/packs/ShowCamera.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Motion.h"
#include "runtime/world/Camera.h"

COMPONENT(Shop::ShowCamera)

namespace Shop {
void ShowCamera::Ride(float seconds, bool isMirrored) {
    time = 0;
    length = seconds;
    side = isMirrored ? -1 : 1;
    object().SetActive(true);
    Place();
}

void ShowCamera::OnFrame() {
    time += Clock::Delta();
    Place();
}

void ShowCamera::Place() {
    constexpr float evenShare = 0.35f;  // it never quite stands
    float part = std::min(time / length, 1.0f);
    float way = glm::mix(Motion::Eased(Motion::Ease::Out, part), part, evenShare);
    Vec3 mirror{side, 1, 1};
    camera->object().SetPosition(glm::mix(from, to, way) * mirror);
    camera->object().LookAt(object().WorldPosition() + glm::mix(lookFrom, lookTo, way) * mirror);
}
}  // namespace Shop
