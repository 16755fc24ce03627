#pragma once
#include <optional>

#include "engine/field/FieldShape.h"
#include "engine/field/MeshAttribute.h"

namespace Tavo::Mechanism {
// What a ray can meet.
enum class GameObjectLayer {
    Floor = 10,         // the grass and the mound
    InvCollision = 12,  // the planes over the fence that make a home run
    VisCollision = 13,  // the walls
};
template <class... Layers>
constexpr int MakeLayer(Layers... layers) {
    return ((1 << int(layers)) | ...);
}

struct RayHit {
    Vec3 point{0}, normal{0};
    MeshAttribute attribute = MeshAttribute::Max;
};

// The ground of the match in progress, as the ball and the players run into it.
namespace Stadium {
const FieldShape& shape();
// The first surface on the way from one point to the other that faces the start.
std::optional<RayHit> Raycast(Vec3 from, Vec3 to, int layers);
// The same against the walls, for something that wide.
std::optional<RayHit> SphereCast(Vec3 from, Vec3 to, float radius);
}  // namespace Stadium
}  // namespace Tavo::Mechanism
