#include <glm/gtc/matrix_transform.hpp>

#include "engine/field/Utility.h"
#include "presentation/park/ParkMeshes.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/Texture.h"

namespace {
constexpr float wallInSight = 10;  // from further away the ground needn't know where the wall is
constexpr int grainSize = 512;

// Smooth chance from -1 to 1, in that many cells a side, and without a seam where it repeats.
class Noise {
public:
    Noise(Random& chance, int cells) : cells(cells), values(size_t(cells * cells)) {
        for (float& value : values) value = chance.Float(-1, 1);
    }
    float operator()(int x, int y) const {
        Vec2 at = Vec2(x, y) * float(cells) / float(grainSize), share = glm::smoothstep(0.0f, 1.0f, glm::fract(at));
        auto corner = [&](int right, int down) {
            return values[size_t((int(at.y) + down) % cells * cells + (int(at.x) + right) % cells)];
        };
        return glm::mix(glm::mix(corner(0, 0), corner(1, 0), share.x), glm::mix(corner(0, 1), corner(1, 1), share.x),
                        share.y);
    }

private:
    int cells;
    std::vector<float> values;
};

ParkMeshes::Sign SignAt(std::string text, const Mat4& place, float height, Color color) {
    MeshMaker maker;
    maker.place = place;
    maker.color = color;
    Vec2 half(2 * height, height / 2);  // as written words are shaped
    maker.Quad({-half.x, -half.y, 0}, {-half.x, half.y, 0}, {half.x, half.y, 0}, {half.x, -half.y, 0});
    return {std::move(text), ParkMeshes::EvenlyLit(maker)};
}
}  // namespace

Shared<Mesh> ParkMeshes::EvenlyLit(MeshMaker& maker) {
    Shared<Mesh> mesh = maker.Done();
    for (MeshVertex& vertex : mesh->vertices) vertex.normal = {0, 1, 0};
    return mesh;
}

// The ground fans out from home plate. Its texture place tells the shader how far the wall is.
Shared<Mesh> ParkMeshes::Ground(const ParkPlan& plan) {
    MeshMaker maker;
    constexpr float step = FieldShape::wallStep;
    for (float angle = -180; angle < 180; angle += step) {
        Vec3 left = plan.shape.AtWall(angle, -wallInSight), right = plan.shape.AtWall(angle + step, -wallInSight);
        maker.Triangle(Vec3(0), left, right);
        maker.Quad(left, plan.shape.AtWall(angle), plan.shape.AtWall(angle + step), right);
    }
    Shared<Mesh> field = EvenlyLit(maker);
    constexpr float rise = 0.001f;  // in a corner, what is nearer to a wall covers the rest
    for (size_t i = 0; i < field->vertices.size(); ++i) {
        const bool isAtWall = i % 7 == 4 || i % 7 == 5;  // two of each 7
        field->vertices[i].uv = {isAtWall ? 0 : wallInSight, 0};
        if (isAtWall) field->vertices[i].position.y = rise * wallInSight;
    }
    return field;
}

Shared<Mesh> ParkMeshes::Mound() {
    MeshMaker maker;
    maker.place = glm::translate(Mat4(1), FieldShape::mound);
    const Vec2 slope[] = {{FieldShape::moundRadius, 0},
                          {FieldShape::moundTopRadius, FieldShape::moundHeight},
                          {0, FieldShape::moundHeight}};
    maker.Lathe(slope, 40);
    Shared<Mesh> mound = maker.Done();
    for (MeshVertex& vertex : mound->vertices) vertex.uv = {wallInSight, 0};
    return mound;
}

Shared<Mesh> ParkMeshes::Marks(const ParkPlan& plan) {
    using enum Engine::MBaseType;
    MeshMaker maker;
    for (auto base : {Base1, Base2, Base3}) {
        maker.place = glm::translate(Mat4(1), Engine::Utility::GetBasePos(base)) * glm::mat4_cast(Engine::Yaw(45));
        maker.Box({0, 0.04f, 0}, {0.38f, 0.08f, 0.38f});
    }
    maker.place = Mat4(1);
    const Vec2 plate[] = {{0, -0.216f}, {0.216f, 0}, {0.216f, 0.216f}, {-0.216f, 0.216f}, {-0.216f, 0}};
    maker.Extrude(plate, 0.008f);
    maker.Box(FieldShape::rubber + Vec3(0, 0.01f, 0), {0.61f, 0.04f, 0.15f});

    constexpr float poleHeight = 18, wing = 0.8f;  // the wing points into fair ground
    maker.color = Color::Hex(0xFFC928);
    for (float side : {-1.0f, 1.0f}) {
        Vec3 foot = plan.shape.AtWall(side * FieldShape::foulPole);
        maker.place = glm::translate(Mat4(1), foot) * glm::mat4_cast(Engine::Yaw(side * FieldShape::foulPole));
        maker.Cylinder({0, 0, 0}, {0, poleHeight, 0}, 0.16f, 0.14f, 8);
        maker.Box({-side * wing, (poleHeight + 6) / 2, 0}, {0.08f, poleHeight - 6, 0.08f});
        for (float rung = 6; rung <= poleHeight; rung += 0.75f)
            maker.Box({-side * wing / 2, rung, 0}, {wing, 0.1f, 0.05f});
    }
    return maker.Done();
}

Shared<Texture> ParkMeshes::Grain() {
    auto grain = MakeShared<Texture>("grain", grainSize, grainSize);
    grain->repeats = grain->mipmaps = true;
    Random chance(3, "grain");
    const Noise patches(chance, 8), tufts(chance, 48), fine(chance, 256);
    uint8_t* pixel = grain->pixels.data();
    for (int y = 0; y < grainSize; ++y)
        for (int x = 0; x < grainSize; ++x, pixel += 4) {
            float patch = patches(x, y), tuft = tufts(x, y), speck = fine(x, y), crumb = chance.Float(-1, 1);
            pixel[0] = uint8_t(128 + 9 * patch + 15 * tuft + 30 * speck + 34 * crumb);
            pixel[1] = uint8_t(128 + 11 * patch + 8 * tuft + 8 * speck + 30 * crumb * crumb * crumb);
            pixel[3] = 255;
        }
    return grain;
}

Vec4 ParkMeshes::Stripes(Mowing mowing) {
    constexpr float straight = 1 / 4.6f, slanted = straight * 0.7071f;
    switch (mowing) {
        case Mowing::Lanes: return {straight, 0, 0, 0};
        case Mowing::Bands: return {0, straight, 0, 0};
        case Mowing::Slants: return {slanted, slanted, 0, 0};
        case Mowing::Checks: return {straight, 0, 0, 1};
        case Mowing::Diamonds: return {slanted, slanted, 0, 1};
        default: return {0, 0, straight, 0};
    }
}

// Before the dugouts it is a rail. Its texture place counts the pads.
Shared<Mesh> ParkMeshes::Wall(const ParkPlan& plan) {
    constexpr float railHeight = 0.85f, padWidth = 2;
    MeshMaker maker;
    maker.color = plan.wall;
    for (float angle = -180; angle < 180; angle += FieldShape::wallStep) {
        float middle = std::abs(angle + FieldShape::wallStep / 2);
        bool isRail = middle > ParkPlan::dugoutFrom && middle < ParkPlan::dugoutTo;
        plan.Ring(maker, {0, 0}, {0, isRail ? railHeight : ParkPlan::WallHeightAt(middle)}, angle,
                  angle + FieldShape::wallStep);
    }
    Shared<Mesh> wall = EvenlyLit(maker);
    float pads = 0;
    for (auto corner = wall->vertices.begin(); corner != wall->vertices.end(); corner += 4) {
        corner[0].uv.x = corner[1].uv.x = pads;
        pads += glm::distance(corner[0].position, corner[3].position) / padWidth;
        corner[2].uv.x = corner[3].uv.x = pads;
    }
    return wall;
}

// It hangs where the field ends for the ball. Its texture place counts the cords.
Shared<Mesh> ParkMeshes::Net(const ParkPlan& plan) {
    constexpr float from = ParkPlan::backstopHeight, cords = 10, step = FieldShape::wallStep;
    MeshMaker maker;
    maker.color = Color::Hex(0x0E1C28);
    plan.BothSides(maker, {0.1f, from}, {0.1f, FieldShape::wallTop}, ParkPlan::boxesFrom);
    Shared<Mesh> net = EvenlyLit(maker);
    for (size_t i = 0; i < net->vertices.size(); ++i) {
        bool isRight = i % 4 == 2 || i % 4 == 3, isHigh = i % 4 == 1 || i % 4 == 2;
        net->vertices[i].uv = {isRight ? step * 3 : 0, isHigh ? (FieldShape::wallTop - from) * cords : 0};
    }
    return net;
}

std::vector<ParkMeshes::Sign> ParkMeshes::Signs(const ParkPlan& plan) {
    constexpr Color chalk = Color::Hex(0xF8F1E2);
    constexpr float clear = -0.3f;  // of a wall that bends
    std::vector<Sign> signs;
    for (float angle : {-42.0f, -21.0f, 0.0f, 21.0f, 42.0f}) {
        float measuredAt = std::abs(angle) > 40 ? std::copysign(FieldShape::foulPole, angle) : angle;
        std::string metres = ToText(int(std::lround(plan.shape.ToWall(measuredAt))));
        // In centre field the number stands aside, lest the batter lose the ball before it.
        signs.push_back(SignAt(metres, plan.Standing(angle ? angle : 4.5f, clear, 1.55f), 2.1f, chalk));
    }
    signs.push_back(SignAt(plan.name, AboveScreen(plan), 2.9f, plan.trim));
    for (float angle : {-168.0f, 168.0f})  // beside the umpire, as the broadcast sees it
        signs.push_back(SignAt(plan.name, plan.Standing(angle, clear, ParkPlan::backstopHeight / 2), 0.72f,
                               Mix(plan.wall, chalk, 0.7f)));
    return signs;
}
