#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/world/Camera.h"

namespace Match::RunnerShot {
// A runner and the base that he runs to, seen as on the map of the bases: from above home plate's side.
Camera::Pose Of(Vec3 runner, MBaseType base, Vec2 picture);
}  // namespace Match::RunnerShot
