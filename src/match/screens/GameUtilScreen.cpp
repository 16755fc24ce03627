#include "match/screens/GameUtilScreen.h"

#include "match/flow/Instance.h"
#include "match/rules/MatchUtility.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Screen.h"
#include "runtime/world/Camera.h"

namespace Match::GameUtil {
Ref<Camera> gameCam() { return Instance::isValid() ? Camera::Main() : nullptr; }

float resolutionMin() {
    const Vec2 ratio = Vec2(Screen::size()) / Screen::designSize;
    return std::min(ratio.x, ratio.y);
}

Vec2 GameWorldToScreen(Vec3 place) {
    auto camera = gameCam();
    return camera ? Vec2(camera->WorldToScreen(place)) : Vec2(0);
}

Vec3 ScreenToGameWorld(Vec2 pixel) {
    auto camera = gameCam();
    if (!camera) return Vec3(0);
    const Vec3 eye = camera->object().WorldPosition();
    const Vec3 ray = camera->ScreenToWorld({pixel, std::max(std::abs(eye.z), 1.0f)}) - eye;
    return ray.z == 0 ? eye + ray : eye - ray * (eye.z / ray.z);
}

ZoneOnScreen GetStrikeZoneSize() {
    const Box& zone = MatchUtility::strikeZoneSize();
    const Vec2 diagonal = GameWorldToScreen({zone.max, 0}) - GameWorldToScreen({zone.min, 0});
    return {GameWorldToScreen({zone.center(), 0}), glm::abs(diagonal) / resolutionMin()};
}
}  // namespace Match::GameUtil
