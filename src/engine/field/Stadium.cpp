/*
 * Answers where a ray or a wide body first meets the fence, the home-run plane above it, the grass
 * or the mound. The wall is cut into 120 straight pieces of 3 degrees, held in 20 stretches of 6
 * and kept until the stadium changes. Raycast asks the floor first and then tests the walls only
 * as far as the floor hit, so a wall it finds is the nearer one. SphereCast asks the walls alone.
 */
#include "engine/field/Stadium.h"

#include <array>

#include "engine/core/Geometry.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"

namespace Tavo::Mechanism {
namespace {
struct WallPiece {
    Vec2 start, along;  // `along` has length 1
    float length = 0;
    bool isFair = false;

    // Points to the field only because Build goes round with a growing angle: at centre field
    // `along` is +x and this gives -z, toward home.
    Vec2 inward() const { return {along.y, -along.x}; }
};

// A stretch of the wall, so that a ray far from it needn't ask each piece.
struct WallStretch {
    Box bounds;
    std::array<WallPiece, 6> pieces;
};

struct StadiumWalls {
    int stadiumTID = -1;
    FieldShape shape;
    std::array<WallStretch, size_t(360 / FieldShape::wallStep) / 6> stretches;

    void Build(int TID) {
        stadiumTID = TID;
        shape = FieldShape::Of(TID);
        float angle = -180;
        for (WallStretch& stretch : stretches) {
            stretch.bounds = {XZ(shape.AtWall(angle)), XZ(shape.AtWall(angle))};
            for (WallPiece& piece : stretch.pieces) {
                Vec2 start = XZ(shape.AtWall(angle)), end = XZ(shape.AtWall(angle + FieldShape::wallStep));
                // Judged at the middle of the piece: the one from 42 to 45 has 43.5 and is fair,
                // the next has 46.5 and is not.
                bool isFair = std::abs(angle + FieldShape::wallStep / 2) < FieldShape::foulPole;
                piece = {start, Unit(end - start), glm::distance(start, end), isFair};
                stretch.bounds = {glm::min(stretch.bounds.min, end), glm::max(stretch.bounds.max, end)};
                angle += FieldShape::wallStep;
            }
        }
    }
};

const StadiumWalls& WallsOfTheMatch() {
    static StadiumWalls walls;
    int TID = Instance::isAlive() ? Instance::INFO_CONTAINER().stadiumTID : 0;
    if (TID != walls.stadiumTID) walls.Build(TID);
    return walls;
}

// The wall at that height, or the home-run plane above it, if it is one of the layers.
std::optional<MeshAttribute> SurfaceOf(const WallPiece& piece, float height, int layers) {
    // A height of exactly 3.3 is still wall; above it a foul piece has no surface and the ray goes
    // on.
    if (height <= FieldShape::wallTop && layers & MakeLayer(GameObjectLayer::VisCollision))
        return piece.isFair ? MeshAttribute::FS_Fence : MeshAttribute::HD_Cement;
    if (height > FieldShape::wallTop && piece.isFair && layers & MakeLayer(GameObjectLayer::InvCollision))
        return MeshAttribute::HR_HomerunChecker;
    return {};
}

std::optional<RayHit> CastAtWalls(Vec3 from, Vec3 to, float radius, int layers) {
    constexpr float seam = 0.001f;  // nothing slips between two pieces
    Box way = Box{glm::min(XZ(from), XZ(to)), glm::max(XZ(from), XZ(to))}.grown(radius + seam);
    std::optional<RayHit> first;
    float firstShare = 2;
    for (const WallStretch& stretch : WallsOfTheMatch().stretches) {
        if (way.inside(stretch.bounds).empty()) continue;
        for (const WallPiece& piece : stretch.pieces) {
            Vec2 inward = piece.inward();
            float before = glm::dot(XZ(from) - piece.start, inward) - radius;
            float after = glm::dot(XZ(to) - piece.start, inward) - radius;
            // Skips a start behind the wall, an end still in front of it and a move away from it;
            // past this point before - after is above 0.
            if (before < -seam || after >= 0 || after >= before) continue;
            // With distances 2 and -3 the hit is at 2 / 5 = 0.4 of the way. The max turns a start
            // up to a millimetre too deep into a hit at 0.
            float share = std::max(before / (before - after), 0.0f);
            Vec3 point = glm::mix(from, to, share) - Vec3(inward.x, 0, inward.y) * radius;
            float along = glm::dot(XZ(point) - piece.start, piece.along);
            if (share >= firstShare || along < -seam - radius || along > piece.length + seam + radius) continue;
            if (auto surface = SurfaceOf(piece, point.y, layers)) {
                first = RayHit{point, {inward.x, 0, inward.y}, *surface};
                firstShare = share;
            }
        }
    }
    return first;
}

Vec3 MoundNormalAt(Vec3 point) {
    // 0.23 / 1.8, about 0.128, which leans the normal some 7 degrees outward.
    constexpr float slope = FieldShape::moundHeight / (FieldShape::moundRadius - FieldShape::moundTopRadius);
    Vec3 outward = Flat(point - FieldShape::mound);
    bool isOnTop = glm::length(outward) <= FieldShape::moundTopRadius;
    return isOnTop ? Vec3(0, 1, 0) : Unit(Unit(outward) * slope + Vec3(0, 1, 0));
}

std::optional<RayHit> CastAtFloor(Vec3 from, Vec3 to) {
    if (std::min(from.y, to.y) > FieldShape::moundHeight) return {};
    auto isUnder = [&](float share) {
        Vec3 point = glm::mix(from, to, share);
        return point.y < FieldShape::HeightAt(point.x, point.z);
    };
    if (isUnder(0)) return {};
    // A low ball may go in at one side of the mound and out at the other, so its two ends don't tell.
    constexpr float stride = 0.5f;
    // At most half a metre on the ground for each stride: 2.2 m gives 5 of 0.44 m, a straight drop
    // gives 1.
    int strides = 1 + int(FlatDistance(from, to) / stride);
    for (int i = 1; i <= strides; ++i) {
        float above = float(i - 1) / strides, under = float(i) / strides;
        if (!isUnder(under)) continue;
        for (int halving = 0; halving < 16; ++halving) {
            // `above` stays on the part of the way that isn't under the ground, so the point
            // returned is not under it either.
            float middle = (above + under) / 2;
            (isUnder(middle) ? under : above) = middle;
        }
        Vec3 point = glm::mix(from, to, above);
        if (FlatDistance(point, FieldShape::mound) >= FieldShape::moundRadius)
            return RayHit{point, {0, 1, 0}, MeshAttribute::NN_Normal};
        return RayHit{point, MoundNormalAt(point), MeshAttribute::MD_Mound};
    }
    return {};
}
}  // namespace

const FieldShape& Stadium::shape() { return WallsOfTheMatch().shape; }

std::optional<RayHit> Stadium::Raycast(Vec3 from, Vec3 to, int layers) {
    // CastAtFloor turns the distance into an int, which is undefined for an infinite or NaN value.
    if (!std::isfinite(glm::distance(from, to))) return {};
    constexpr int floorLayer = MakeLayer(GameObjectLayer::Floor);
    auto floor = layers & floorLayer ? CastAtFloor(from, to) : std::nullopt;
    auto wall = layers & ~floorLayer ? CastAtWalls(from, floor ? floor->point : to, 0, layers) : std::nullopt;
    return wall ? wall : floor;
}

std::optional<RayHit> Stadium::SphereCast(Vec3 from, Vec3 to, float radius) {
    return CastAtWalls(from, to, radius, MakeLayer(GameObjectLayer::VisCollision));
}
}  // namespace Tavo::Mechanism
