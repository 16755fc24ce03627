#include "presentation/park/GuestMesh.h"

#include "runtime/base/Color.h"
#include "runtime/draw/Mesh.h"

namespace {
using namespace GuestMesh;

constexpr Color eyes = Color::Hex(0x2A1E1A), lips = Color::Hex(0x9C5247), glasses = Color::Hex(0x1A2530);

// Sews sheets of cloth and skin. He is lit from the upper right, as on the cards.
class Tailor {
public:
    Part part = Trunk;
    Wearer wearer = Everybody;
    float side = -1;  // of a limb: 1 is his left

    using Row = std::initializer_list<Vec3>;

    // Rows of as many points each, joined to a sheet; `shade` is 1 in the light.
    void Sheet(Dye dye, std::initializer_list<Row> rows, float shade = 1, Color own = Color::White()) {
        const auto first = uint32_t(mesh->vertices.size()), width = uint32_t(rows.begin()->size());
        for (const Row& row : rows)
            for (Vec3 point : row) {
                const float light = std::min(shade * Light(point), 1.0f);
                mesh->vertices.push_back({.position = point,
                                          .color = (own * Color{light, light, light}).Packed(),
                                          .bones = {part, dye, wearer, uint8_t(side > 0)}});
            }
        Sew(first, width, uint32_t(rows.size()));
    }
    // A row across his front: from one side over the middle, which stands out, to the other.
    void Round(Dye dye, std::initializer_list<Vec3> rings, float shade = 1) {
        const auto first = uint32_t(mesh->vertices.size());
        for (Vec3 ring : rings) Sheet(dye, {{{-ring.x, ring.y, 0}, {0, ring.y, -ring.z}, {ring.x, ring.y, 0}}}, shade);
        Sew(first, 3, uint32_t(rings.size()));
    }
    // A flat mark on what lies behind it.
    void Mark(Dye dye, Vec3 center, Vec2 size, float shade = 1, Color own = Color::White()) {
        const Vec3 x{size.x / 2, 0, 0}, y{0, size.y / 2, 0};
        Sheet(dye, {{center - x - y, center + x - y}, {center - x + y, center + x + y}}, shade, own);
    }
    Shared<Mesh> Done() {
        mesh->Changed();
        return std::exchange(mesh, MakeShared<Mesh>());
    }

private:
    void Sew(uint32_t first, uint32_t width, uint32_t rows) {
        for (uint32_t row = 0; row + 1 < rows; ++row)
            for (uint32_t i = first + row * width; i + 1 < first + (row + 1) * width; ++i)
                for (uint32_t corner : {i, i + width, i + width + 1, i, i + width + 1, i + 1})
                    mesh->indices.push_back(corner);
    }
    float Light(Vec3 point) const {
        if (part == Arm || part == Leg) return 0.84f + 0.08f * side + 1.2f * point.x;
        if (part == Thing) return 1 + 0.15f * point.x;
        if (part == Seat) return 0.75f + 0.3f * point.y;
        const float width = part == Trunk ? 0.2f : 0.1f;
        return 0.83f + 0.17f * point.x / width + 0.05f * point.y;
    }

    Shared<Mesh> mesh = MakeShared<Mesh>();
};

void AddTrunk(Tailor& tailor) {
    tailor.part = Trunk;
    tailor.Round(Shirt, {{0.155f, 0, 0.11f},
                         {0.165f, 0.28f, 0.12f},
                         {0.185f, 0.45f, 0.1f},
                         {0.135f, 0.53f, 0.07f},
                         {0.05f, 0.58f, 0.05f}});
    tailor.Round(Skin, {{0.05f, 0.5f, 0.1f}, {0.05f, 0.64f, 0.05f}}, 0.78f);
    tailor.wearer = Striped;
    tailor.Mark(Trim, {0, 0.25f, -0.13f}, {0.018f, 0.5f});
    tailor.Mark(Trim, {0.07f, 0.38f, -0.11f}, {0.09f, 0.05f});
    tailor.wearer = Everybody;
}

void AddFace(Tailor& tailor) {
    tailor.part = Head;
    tailor.Round(Skin, {{0.035f, 0.615f, 0.08f}, {0.072f, 0.65f, 0.1f}, {0.1f, 0.73f, 0.105f}, {0.1f, 0.85f, 0.1f}});
    for (float x : {-0.042f, 0.042f}) {
        tailor.Mark(OwnColor, {x, 0.762f, -0.1f}, {0.03f, 0.022f}, 1.2f, eyes);
        tailor.Mark(Hair, {x, 0.79f, -0.1f}, {0.046f, 0.011f}, 0.8f);
    }
    tailor.Mark(Skin, {-0.006f, 0.727f, -0.115f}, {0.024f, 0.034f}, 0.8f);
    tailor.part = Lip;
    tailor.Mark(OwnColor, {0, 0.675f, -0.112f}, {0.052f, 0.012f}, 1.1f, lips);
    tailor.part = Head;
}

void AddHair(Tailor& tailor) {
    using Row = Tailor::Row;
    const Row edge{{-0.108f, 0.745f, 0}, {-0.115f, 0.83f, 0}, {-0.09f, 0.895f, 0}, {0, 0.92f, -0.02f},
                   {0.09f, 0.895f, 0},   {0.115f, 0.83f, 0},  {0.108f, 0.745f, 0}};
    const Row brow{{-0.092f, 0.745f, -0.02f}, {-0.086f, 0.81f, -0.032f}, {-0.05f, 0.835f, -0.07f}, {0, 0.825f, -0.112f},
                   {0.05f, 0.84f, -0.07f},    {0.086f, 0.81f, -0.032f},  {0.092f, 0.745f, -0.02f}};
    tailor.Sheet(Hair, {brow, edge});
    tailor.wearer = LongHaired;
    for (float x : {-1.0f, 1.0f})
        tailor.Sheet(Hair,
                     {{{0.08f * x, 0.56f, 0.01f}, {0.135f * x, 0.57f, 0.02f}},
                      {{0.085f * x, 0.82f, -0.02f}, {0.118f * x, 0.83f, 0.01f}}},
                     0.9f);
    tailor.wearer = Bearded;
    tailor.Sheet(Hair,
                 {{{-0.075f, 0.645f, -0.04f}, {0, 0.6f, -0.09f}, {0.075f, 0.645f, -0.04f}},
                  {{-0.1f, 0.725f, -0.02f}, {0, 0.66f, -0.11f}, {0.1f, 0.725f, -0.02f}}},
                 0.95f);
    tailor.wearer = Everybody;
}

void AddThingsToWear(Tailor& tailor) {
    tailor.wearer = Capped;
    tailor.Round(Cap, {{0.122f, 0.805f, 0.145f}, {0.118f, 0.885f, 0.14f}, {0.06f, 0.945f, 0.07f}});
    tailor.Sheet(
        Cap,
        {{{-0.085f, 0.79f, -0.18f}, {0.085f, 0.79f, -0.18f}}, {{-0.105f, 0.815f, -0.06f}, {0.105f, 0.815f, -0.06f}}},
        0.72f);
    tailor.Mark(Trim, {0, 0.862f, -0.15f}, {0.04f, 0.034f});
    tailor.wearer = Dazzled;
    tailor.Mark(OwnColor, {0, 0.765f, -0.125f}, {0.15f, 0.034f}, 1.2f, glasses);
    tailor.wearer = Everybody;
}

void AddLimbs(Tailor& tailor) {
    auto strip = [&](Dye dye, float from, float to, float thick, float thin, float shade = 1) {
        tailor.Sheet(dye, {{{-thin, to, 0}, {thin, to, 0}}, {{-thick, from, 0}, {thick, from, 0}}}, shade);
    };
    for (float side : {-1.0f, 1.0f}) {
        tailor.side = side;
        tailor.part = Arm;
        strip(Shirt, -0.1f, 0.75f, 0.056f, 0.05f, 0.8f);
        strip(Sleeve, 0.75f, 1, 0.045f, 0.043f, 0.9f);
        strip(Sleeve, 1, 2, 0.047f, 0.032f);
        strip(Skin, 2, 2.36f, 0.042f, 0.034f);
        tailor.part = Leg;
        strip(Trousers, 0, 1, 0.085f, 0.08f);
        strip(Trousers, 1, 2, 0.08f, 0.055f, 0.85f);
    }
}

void AddThingInHand(Tailor& tailor) {
    tailor.part = Thing;
    tailor.Sheet(OwnColor, {{{-0.4f, -0.4f, 0}, {0.4f, -0.4f, 0}}, {{-0.5f, 0.6f, 0}, {0.5f, 0.6f, 0}}});
}

void AddSeat(Tailor& tailor) {
    tailor.part = Seat;
    tailor.Sheet(Plastic, {{{-0.28f, -0.15f, 0.03f}, {0.28f, -0.15f, 0.03f}},
                           {{-0.28f, 0.33f, 0.06f}, {0.28f, 0.33f, 0.06f}},
                           {{-0.24f, 0.38f, 0.06f}, {0.24f, 0.38f, 0.06f}}});
}

Shared<Mesh> FromAfar() {
    Tailor tailor;
    tailor.Round(Shirt, {{0.25f, 0, 0.1f}, {0.26f, 0.42f, 0.1f}, {0.1f, 0.58f, 0.05f}});
    tailor.part = Head;
    tailor.Round(Skin, {{0.06f, 0.6f, 0.08f}, {0.1f, 0.82f, 0.1f}});
    tailor.Round(Hair, {{0.105f, 0.82f, 0.1f}, {0.06f, 0.92f, 0.05f}});
    return tailor.Done();
}
}  // namespace

Shared<Mesh> GuestMesh::Make() {
    Tailor tailor;
    AddTrunk(tailor);
    AddFace(tailor);
    AddHair(tailor);
    AddThingsToWear(tailor);
    AddLimbs(tailor);
    AddThingInHand(tailor);
    AddSeat(tailor);
    auto mesh = tailor.Done();
    mesh->center = {0, 0.45f, 0};
    mesh->radius = 0.7f;  // as he sits: his limbs aren't where their corners say
    mesh->coarse = FromAfar();
    return mesh;
}
