#include "lobby/shop/packs/ShowProps.h"

#include <glm/gtc/matrix_transform.hpp>

#include "runtime/draw/MeshMaker.h"

namespace Shop {
static Shared<Mesh> MakeBall() {
    constexpr float radius = 0.037f, swing = 0.42f;
    constexpr int stitches = 72;
    MeshMaker maker;
    maker.color = Color::Hex(0xF8F1E2);
    maker.Sphere({}, radius, 20);
    maker.color = Color::Hex(0xB8432F);
    for (int i = 0; i < stitches; ++i) {
        float round = glm::two_pi<float>() * float(i) / stitches;
        Vec3 seam{std::cos(round) + swing * std::cos(3 * round), std::sin(round) - swing * std::sin(3 * round),
                  2 * std::sqrt(swing) * std::sin(2 * round)};
        maker.Sphere(glm::normalize(seam) * (radius - 0.001f), 0.0024f, 5);
    }
    return maker.Done();
}

static Shared<Mesh> MakeBat() {
    constexpr Vec2 handle[] = {{0, -0.07f}, {0.024f, -0.066f}, {0.024f, -0.054f}, {0.0145f, -0.044f}, {0.016f, 0.24f}};
    constexpr Vec2 barrel[] = {{0.016f, 0.24f},  {0.019f, 0.32f},  {0.032f, 0.5f}, {0.036f, 0.62f},
                               {0.036f, 0.775f}, {0.026f, 0.793f}, {0, 0.797f}};
    MeshMaker maker;
    maker.color = Color::Hex(0x1C2430);
    maker.Lathe(handle, 16);
    maker.color = Color::Hex(0xE3B878);
    maker.Lathe(barrel, 16);
    return maker.Done();
}

static Shared<Mesh> MakeRosinBag() {
    MeshMaker maker;
    maker.color = Color::Hex(0xEDE6D4);
    maker.place = glm::scale(Mat4(1), {1.25f, 0.7f, 1});
    maker.Sphere({}, 0.042f, 12);
    maker.Cylinder({0.03f, 0, 0}, {0.058f, 0, 0}, 0.008f, 0.026f, 8);
    return maker.Done();
}

Prop MakeProp(LotteryEffectEquip type) {
    using enum LotteryEffectEquip;
    std::string hand = type == Ball_L || type == RosinBag_L ? "L_Hand_throw" : "R_Hand_throw";
    if (type == Bat_L || type == Bat_R) return {MakeBat(), "Bat"};
    if (type == Caught_L || type == Caught_R) return {MakeBall(), type == Caught_L ? "L_Hand_catch" : "R_Hand_catch"};
    return {type == Ball_L || type == Ball_R ? MakeBall() : MakeRosinBag(), hand};
}
}  // namespace Shop
