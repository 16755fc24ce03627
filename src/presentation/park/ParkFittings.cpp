#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "presentation/park/ParkMeshes.h"
#include "runtime/base/Random.h"
#include "runtime/draw/MeshMaker.h"

namespace {
constexpr float dugoutDepth = 2.6f, dugoutRoof = 2.55f, benchHeight = 0.62f;
constexpr Vec2 screenSize = ParkPlan::screenSize;
constexpr float screenFoot = ParkPlan::screenFoot, screenBehind = ParkPlan::screenBehind, nameBoard = 3.2f;
constexpr Vec2 flagSize{5.4f, 3.9f};

Mat4 ScreenFoot(const ParkPlan& plan) { return plan.Standing(0, screenBehind, screenFoot - plan.centreLowered()); }

// From the screen's foot.
Vec3 FlagpoleTop(float side) { return side ? Vec3(side * 24 - 2, 15, 3) : Vec3(-2, screenSize.y + nameBoard + 7, 1); }
}  // namespace

void ParkMeshes::AddDugout(MeshMaker& maker, const ParkPlan& plan, float side) {
    float from = side > 0 ? ParkPlan::dugoutFrom : -ParkPlan::dugoutTo;
    float to = from + ParkPlan::dugoutTo - ParkPlan::dugoutFrom;
    auto band = [&](Color color, Vec2 low, Vec2 high) {
        maker.color = color;
        plan.Ring(maker, low, high, from, to);
    };
    Color inside = Mix(plan.wall, Color::Hex(0x9AA5AD), 0.55f), wood = Color::Hex(0x9A6B3F);
    band(Color::Hex(0x39434B), {0, 0}, {dugoutDepth, 0});
    band(inside, {dugoutDepth, 0}, {dugoutDepth, dugoutRoof});
    band(ParkPlan::concrete, {dugoutDepth, dugoutRoof}, {0, dugoutRoof});
    band(Mix(plan.wall, plan.home, 0.7f), {0, dugoutRoof}, {0, FieldShape::wallHeight});
    band(Mix(wood, inside, 0.6f), {dugoutDepth - 0.7f, 0}, {dugoutDepth - 0.7f, benchHeight});
    band(wood, {dugoutDepth - 0.7f, benchHeight}, {dugoutDepth, benchHeight});
    band(plan.wall, {0.12f, 0.85f}, {0.12f, 0});  // the rail, from the bench

    maker.color = Mix(inside, ParkPlan::concrete, 0.4f);
    auto at = [&](float angle, float behind, float height) { return plan.shape.AtWall(angle, behind, height); };
    maker.Quad(at(from, 0, 0), at(from, 0, dugoutRoof), at(from, dugoutDepth, dugoutRoof), at(from, dugoutDepth, 0));
    maker.Quad(at(to, dugoutDepth, 0), at(to, dugoutDepth, dugoutRoof), at(to, 0, dugoutRoof), at(to, 0, 0));
    maker.color = plan.trim;
    maker.Cylinder(at(from, 0.06f, 0.88f), at(to, 0.06f, 0.88f), 0.07f, 0.07f, 6);
    maker.color = ParkPlan::concrete;
    for (float share : {1 / 3.0f, 2 / 3.0f}) {
        float angle = glm::mix(from, to, share);
        maker.Cylinder(at(angle, 0.06f, 0), at(angle, 0.06f, dugoutRoof), 0.05f, 0.05f, 6);
    }
}

// Behind the bench. Each piece of it shows the whole picture; it is in the light of the room, so that dark jerseys
// stand out at night too.
Shared<Mesh> ParkMeshes::DugoutWall(const ParkPlan& plan, float side) {
    constexpr float behind = dugoutDepth - 0.05f;
    const float from = side > 0 ? ParkPlan::dugoutFrom : -ParkPlan::dugoutTo;
    MeshMaker wall;
    plan.Ring(wall, {behind, benchHeight}, {behind, dugoutRoof}, from,
              from + ParkPlan::dugoutTo - ParkPlan::dugoutFrom);
    return EvenlyLit(wall);
}

std::vector<ParkMeshes::Post> ParkMeshes::DugoutPosts(const ParkPlan& plan, float side) {
    constexpr float every = (ParkPlan::dugoutTo - ParkPlan::dugoutFrom) / 9;  // between the pillars
    constexpr float atRail = 0.62f, beforeBench = 1.5f;                       // metres
    Random chance(uint64_t(plan.club) * 2 + (side > 0), "bench");
    std::vector<Post> posts;
    for (float angle = ParkPlan::dugoutFrom + every / 2; angle < ParkPlan::dugoutTo; angle += every) {
        const bool stands = chance.Chance(0.4f);
        const float there = side * (angle + chance.Float(-0.4f, 0.4f));
        const Vec3 place = plan.shape.AtWall(there, stands ? atRail : beforeBench);
        posts.push_back({place, Engine::Heading(plan.shape.AtWall(there) - place), stands});
    }
    return posts;
}

void ParkMeshes::AddCentreField(MeshMaker& maker, const ParkPlan& plan) {
    constexpr float eye = ParkPlan::battersEye;
    const float eyeTop = plan.lawnHeight();
    // Dark boards behind the pitcher's arm, and a lawn on top: many a home run comes down here.
    constexpr float board = 0.75f, strip = 3;  // degrees, metres
    bool isDark = false;
    for (float angle = -eye; angle < eye; angle += board) {
        maker.color = Color::Hex((isDark = !isDark) ? 0x20523D : 0x255D48);
        plan.Ring(maker, {plan.lower.behind, FieldShape::wallTop}, {plan.lower.behind + 1, eyeTop}, angle,
                  angle + board);
    }
    for (float behind = plan.lower.behind + 1; behind < screenBehind; behind += strip) {
        maker.color = Mix(plan.grass, Color::White(), (isDark = !isDark) ? 0.04f : 0.16f);
        plan.Ring(maker, {behind, eyeTop}, {std::min(behind + strip, screenBehind), eyeTop}, -eye, eye);
    }

    maker.place = ScreenFoot(plan);
    maker.color = ParkPlan::concrete;
    float top = screenSize.y + nameBoard;
    maker.Box({0, (top - screenFoot) / 2, 1.4f}, {screenSize.x + 1.6f, top + screenFoot, 2});
    maker.color = Mix(plan.wall, plan.home, 0.5f);
    maker.Box({0, screenSize.y + 0.4f + nameBoard / 2, 1.2f}, {screenSize.x + 2, nameBoard, 2});
    maker.color = Color::Hex(0x87939E);
    for (float side : {-1.0f, 0.0f, 1.0f}) {
        Vec3 tip = FlagpoleTop(side);
        maker.Cylinder({tip.x, side ? -screenFoot : top, tip.z}, tip, 0.22f, 0.17f, 6);
    }
    maker.place = Mat4(1);
}

Shared<Mesh> ParkMeshes::BigScreen(const ParkPlan& plan) {
    MeshMaker maker;
    maker.place = ScreenFoot(plan);
    float half = screenSize.x / 2;
    maker.Quad({-half, 0, 0}, {-half, screenSize.y, 0}, {half, screenSize.y, 0}, {half, 0, 0});
    return maker.Done();
}

Mat4 ParkMeshes::AboveScreen(const ParkPlan& plan) {
    return glm::translate(ScreenFoot(plan), {0, screenSize.y + 0.4f + nameBoard / 2, -0.2f});
}

Shared<Mesh> ParkMeshes::Flag(const ParkPlan& plan, float side) {
    MeshMaker maker;
    maker.place = glm::translate(ScreenFoot(plan), FlagpoleTop(side));
    maker.Quad({0, -flagSize.y, 0}, {0, 0, 0}, {flagSize.x, -0.3f, 0}, {flagSize.x, -flagSize.y - 0.3f, 0});
    return EvenlyLit(maker);
}
