#include "match/presentation/camera/RunnerShot.h"

#include "engine/core/Geometry.h"
#include "engine/field/Utility.h"

namespace Match {
Camera::Pose RunnerShot::Of(Vec3 runner, MBaseType base, Vec2 picture) {
    constexpr Vec3 fromBase{4, 6, -15}, belt{0, 0.9f, 0};
    constexpr float closest = 3, widest = 6;  // metres to each side
    const Vec3 goal = Engine::Utility::GetBasePos(base), way = Engine::Flat(goal - runner);
    const float half = glm::clamp(glm::length(way) / 2, closest - 1, widest - 1);
    const Vec3 eye = goal + fromBase, middle = Engine::Flat(runner) + Engine::Unit(way) * half + belt;
    const float high = (half + 1) * picture.y / picture.x;
    return {eye, Engine::LookRotation(middle - eye), 2 * glm::degrees(std::atan(high / glm::distance(eye, middle)))};
}
}  // namespace Match
