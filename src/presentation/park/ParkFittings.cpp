#include <glm/gtc/matrix_transform.hpp>

#include "presentation/park/ParkMeshes.h"
#include "runtime/base/Random.h"
#include "runtime/draw/MeshMaker.h"

namespace {
constexpr float dugoutDepth = 2.6f, dugoutRoof = 2.55f, benchHeight = 0.62f;
constexpr Vec2 screenSize = ParkPlan::screenSize;
constexpr float screenFoot = 11, screenBehind = ParkPlan::screenBehind, nameBoard = 3.2f;
constexpr Vec2 flagSize{5.4f, 3.9f};

Mat4 ScreenFoot(const ParkPlan& plan) { return plan.Standing(0, screenBehind, screenFoot - plan.centreLowered()); }

// From the screen's foot.
Vec3 FlagpoleTop(float side) { return side ? Vec3(side * 24 - 2, 15, 3) : Vec3(-2, screenSize.y + nameBoard + 7, 1); }

Color InsideOfDugout(const ParkPlan& plan) { return Mix(plan.wall, Color::Hex(0x9AA5AD), 0.55f); }

// The stripes of a dugout's picture, from the left.
enum class Cloth { Jersey, Cap, Trousers, None, Count };

// Puts together a mesh whose pieces each point at one stripe.
class BenchMaker {
public:
    MeshMaker maker;

    void Wear(Cloth cloth) {
        Shared<Mesh> piece = maker.Done();
        for (uint32_t index : piece->indices) whole->indices.push_back(index + uint32_t(whole->vertices.size()));
        for (MeshVertex vertex : piece->vertices) {
            vertex.uv = {(float(cloth) + 0.5f) / float(Cloth::Count), 0.5f};
            vertex.normal = glm::normalize(vertex.normal + Vec3(0, 1.5f, 0));  // never in the dark
            whole->vertices.push_back(vertex);
        }
    }
    Shared<Mesh> Done() {
        whole->Changed();
        return whole;
    }

private:
    Shared<Mesh> whole = MakeShared<Mesh>();
};

// He faces the field from where the maker stands: on the bench, or upright with his arms on the rail.
void AddReserve(BenchMaker& bench, bool stands, Random& chance) {
    MeshMaker& maker = bench.maker;
    Vec3 hip(0, stands ? 0.92f : benchHeight + 0.08f, 0);
    Vec3 neck = hip + Vec3(chance.Float(-0.05f, 0.05f), 0.54f, -chance.Float(0.02f, 0.2f));
    Vec3 head = neck + Vec3(0, 0.16f, -0.03f);
    auto elbow = [&](float side) { return neck + Vec3(side * 0.28f, -0.36f, -0.1f); };

    maker.color = Color::White();
    for (float side : {-1.0f, 1.0f}) {
        Vec3 knee = stands ? Vec3(side * 0.12f, 0.5f, -0.03f) : hip + Vec3(side * 0.19f, -0.03f, -0.44f);
        maker.Cylinder(knee, hip + Vec3(side * 0.09f, 0, 0), 0.075f, 0.1f, 5);
        maker.Cylinder({knee.x, 0, knee.z}, knee, 0.055f, 0.075f, 5);
    }
    bench.Wear(Cloth::Trousers);
    maker.Cylinder(hip, neck, 0.16f, 0.2f, 7);
    for (float side : {-1.0f, 1.0f}) maker.Cylinder(elbow(side), neck + Vec3(side * 0.2f, -0.04f, 0), 0.05f, 0.07f, 5);
    bench.Wear(Cloth::Jersey);
    maker.Sphere(head + Vec3(0, 0.055f, 0.01f), 0.115f, 7);
    maker.Box(head + Vec3(0, 0.05f, -0.15f), {0.17f, 0.02f, 0.14f});
    const Vec3 belt = hip + Vec3(0, 0.02f, -0.185f), collar = neck + Vec3(0, -0.02f, -0.2f), piping{0.014f, 0, 0};
    maker.Quad(belt - piping, collar - piping, collar + piping, belt + piping);
    bench.Wear(Cloth::Cap);
    maker.color = Mix(Color::Hex(0xEBBB98), Color::Hex(0x7A4E36), chance.Float(0, 1));
    maker.Sphere(head, 0.115f, 7);
    for (float side : {-1.0f, 1.0f})
        maker.Cylinder(elbow(side) + Vec3(-side * 0.2f, -0.12f, -0.24f), elbow(side), 0.04f, 0.048f, 5);
    maker.color = Color::Hex(0x2A1E1A);
    auto mark = [&](Vec3 at, Vec2 size) {
        const Vec3 x{size.x / 2, 0, 0}, y{0, size.y / 2, 0}, middle = head + at;
        maker.Quad(middle - x - y, middle - x + y, middle + x + y, middle + x - y);
    };
    for (float side : {-1.0f, 1.0f}) mark({0.042f * side, 0.012f, -0.118f}, {0.032f, 0.026f});
    mark({0, -0.062f, -0.116f},
         chance.Chance(0.35f) ? Vec2(0.1f, 0.05f) : Vec2(0.05f, 0.012f));  // a beard, or his mouth
    bench.Wear(Cloth::None);
}
}  // namespace

void ParkMeshes::AddDugout(MeshMaker& maker, const ParkPlan& plan, float side) {
    float from = side > 0 ? ParkPlan::dugoutFrom : -ParkPlan::dugoutTo;
    float to = from + ParkPlan::dugoutTo - ParkPlan::dugoutFrom;
    auto band = [&](Color color, Vec2 low, Vec2 high) {
        maker.color = color;
        plan.Ring(maker, low, high, from, to);
    };
    Color inside = InsideOfDugout(plan), wood = Color::Hex(0x9A6B3F);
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

Shared<Mesh> ParkMeshes::Bench(const ParkPlan& plan, float side) {
    BenchMaker bench;
    Random chance(uint64_t(plan.club) * 2 + (side > 0), "bench");
    // The wall behind them is in the light of the room, so that dark jerseys stand out at night too.
    const float from = side > 0 ? ParkPlan::dugoutFrom : -ParkPlan::dugoutTo;
    constexpr float behind = dugoutDepth - 0.05f;
    bench.maker.color = Mix(InsideOfDugout(plan), Color::White(), 0.25f);
    plan.Ring(bench.maker, {behind, benchHeight}, {behind, dugoutRoof}, from,
              from + ParkPlan::dugoutTo - ParkPlan::dugoutFrom);
    bench.Wear(Cloth::None);
    for (float angle = ParkPlan::dugoutFrom + 2; angle < ParkPlan::dugoutTo - 1; angle += chance.Float(1.4f, 2.4f)) {
        bool stands = chance.Chance(0.4f);
        bench.maker.place = plan.Standing(side * angle, stands ? 0.5f : dugoutDepth - 0.4f);
        AddReserve(bench, stands, chance);
    }
    return bench.Done();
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
