#include <cstring>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "presentation/park/ParkMeshes.h"
#include "runtime/base/Random.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/Texture.h"

namespace {
using Tier = ParkPlan::Tier;

constexpr float towerAngles[] = {-150, -112, -74, -44, -19, 19, 44, 74, 112, 150};
constexpr float towerHeight = 26, towerBehind = 34;
constexpr float backWall = ParkPlan::backWall;

Color Darker(Color color, float share) { return Mix(color, ParkPlan::concrete, share); }

void AddAisles(MeshMaker& maker, const ParkPlan& plan, const Tier& tier) {
    const Color stairs = Mix(plan.seats, Color::Hex(0x9AA5AD), 0.5f);
    for (float angle = -180; angle < 180; angle += ParkPlan::aisleEvery) {
        if (!tier.Reaches(angle) || !ParkPlan::HasAisle(angle)) continue;
        Vec3 half = Vec3(plan.Standing(angle)[0]) * ParkPlan::aisleWidth / 2.0f;
        auto lay = [&](Color color, float from, float to, float above) {
            Vec3 low = plan.shape.AtWall(angle, tier.BehindAt(from), tier.HeightAt(from) + above);
            Vec3 high = plan.shape.AtWall(angle, tier.BehindAt(to), tier.HeightAt(to) + above);
            maker.color = color;
            maker.Quad(low - half, high - half, high + half, low + half);
        };
        lay(stairs, 0, float(tier.rows), 0.1f);
        if (&tier != &plan.boxes) continue;
        for (float step = 0; step < float(tier.rows); step += 0.5f)
            lay(Darker(stairs, 0.45f), step, step + 0.2f, 0.13f);
    }
}

// The wall at a tier's end, seen from both sides.
void AddGable(MeshMaker& maker, const ParkPlan& plan, const Tier& tier, float angle) {
    float rear = tier.BehindAt(float(tier.rows));
    Vec3 a = plan.shape.AtWall(angle, tier.behind), b = plan.shape.AtWall(angle, tier.behind, tier.front + 0.9f);
    Vec3 c = plan.shape.AtWall(angle, rear, tier.back + backWall), d = plan.shape.AtWall(angle, rear);
    maker.Quad(a, b, c, d);
    maker.Quad(d, c, b, a);
}

void AddTier(MeshMaker& maker, const ParkPlan& plan, const Tier& tier, float foot) {
    auto band = [&](Color color, Vec2 low, Vec2 high) {
        maker.color = color;
        plan.BothSides(maker, low, high, tier.from, tier.to);
    };
    float rear = tier.BehindAt(float(tier.rows)), lip = tier.front - 0.6f, rim = tier.back + backWall;
    if (foot < lip) {  // the boxes begin right behind the wall
        band(ParkPlan::concrete, {tier.behind, foot}, {tier.behind, lip});
        band(Mix(plan.wall, plan.home, 0.6f), {tier.behind, lip}, {tier.behind, tier.front + 0.35f});
        band(Darker(plan.trim, 0.45f), {tier.behind, tier.front + 0.35f}, {tier.behind, tier.front + 0.55f});
    }
    for (float row = 0; row < float(tier.rows); ++row) {
        band(Darker(plan.seats, int(row) % 2 ? 0.3f : 0), {tier.BehindAt(row), tier.HeightAt(row)},
             {tier.BehindAt(row + 1), tier.HeightAt(row + 1)});
        if (&tier != &plan.boxes || row < plan.bestRows) continue;
        float back = tier.BehindAt(row + 0.75f), seat = tier.HeightAt(row + 0.75f);
        band(Mix(Darker(plan.seats, 0.25f), plan.home, 0.25f), {back, seat}, {back + 0.08f, seat + 0.42f});
    }
    band(ParkPlan::concrete, {rear, tier.back}, {rear, rim - 0.4f});
    band(Darker(plan.trim, 0.6f), {rear, rim - 0.4f}, {rear, rim});
    band(Darker(plan.seats, 0.5f), {rear + 0.1f, rim}, {rear + 0.1f, 0});  // from the street
    for (float side : {-1.0f, 1.0f}) {
        AddGable(maker, plan, tier, side * tier.from);
        if (tier.to < 180) AddGable(maker, plan, tier, side * tier.to);
    }
    AddAisles(maker, plan, tier);
}
}  // namespace

Shared<Mesh> ParkMeshes::Stands(const ParkPlan& plan) {
    MeshMaker maker;
    constexpr float boxes = ParkPlan::boxesFrom, lowWall = ParkPlan::backstopHeight;
    maker.color = plan.trim;
    plan.Ring(maker, {0, FieldShape::wallHeight}, {0.05f, FieldShape::wallTop}, -boxes, boxes);
    plan.BothSides(maker, {0, lowWall}, {0.05f, lowWall + 0.1f}, boxes);
    maker.color = Darker(plan.wall, 0.5f);
    plan.Ring(maker, {0.05f, FieldShape::wallTop}, {plan.lower.behind, FieldShape::wallTop}, -boxes, boxes);
    plan.BothSides(maker, {0.05f, lowWall + 0.1f}, {plan.boxes.behind, lowWall - 0.3f}, boxes);
    AddTier(maker, plan, plan.lower, FieldShape::wallTop);
    AddTier(maker, plan, plan.boxes, lowWall);
    AddTier(maker, plan, {plan.upper.behind - 0.1f, plan.upper.front, plan.upper.back, plan.upper.from},
            plan.lower.back);
    AddCentreField(maker, plan);
    for (float side : {-1.0f, 1.0f}) AddDugout(maker, plan, side);
    return EvenlyLit(maker);
}

std::vector<Shared<Mesh>> ParkMeshes::InSlices(const Mesh& ring) {
    constexpr size_t slices = 12;  // one of them lies behind home plate
    constexpr uint32_t notYet = ~0u;
    std::vector<Shared<Mesh>> parts(slices);
    std::array<std::vector<uint32_t>, slices> places;  // of the ring's vertices in each
    for (size_t i = 0; i < slices; ++i) {
        parts[i] = MakeShared<Mesh>();
        places[i].assign(ring.vertices.size(), notYet);
    }
    for (size_t i = 0; i < ring.indices.size(); i += 3) {
        const std::span<const uint32_t, 3> face(&ring.indices[i], 3);
        Vec3 middle(0);
        for (uint32_t corner : face) middle += ring.vertices[corner].position / 3.0f;
        const auto slice = size_t(std::lround((Engine::Heading(middle) + 180) / 360 * slices)) % slices;
        Mesh& part = *parts[slice];
        for (uint32_t corner : face) {
            uint32_t& place = places[slice][corner];
            if (place == notYet) {
                place = uint32_t(part.vertices.size());
                part.vertices.push_back(ring.vertices[corner]);
            }
            part.indices.push_back(place);
        }
    }
    for (const auto& part : parts) part->Changed();
    std::erase_if(parts, [](const auto& part) { return part->indices.empty(); });
    return parts;
}

// A line of hills all around, so that no camera sees where the ground ends. Like the ground they grow pale with
// distance.
static void AddHills(MeshMaker& maker, const Color& color, float away, float lowest, float highest, Random& chance) {
    constexpr int steps = 120, rises[] = {3, 8, 19};  // on the way around
    const std::array phases{chance.Float(0, 7), chance.Float(0, 7), chance.Float(0, 7)};
    auto ridge = [&](int step) {
        const float around = 2 * glm::pi<float>() * float(step % steps) / steps;
        float share = 0.5f;
        for (size_t i = 0; i < phases.size(); ++i)
            share += 0.25f / float(i + 1) * std::sin(around * float(rises[i]) + phases[i]);
        return Vec3(std::sin(around) * away, glm::mix(lowest, highest, share), std::cos(around) * away);
    };
    maker.color = color;
    for (int step = 0; step < steps; ++step) {
        const Vec3 left = ridge(step), right = ridge(step + 1);
        maker.Quad(left * Vec3(1, 0, 1), left, right, right * Vec3(1, 0, 1));
    }
}

// The land around the park, and its trees.
Shared<Mesh> ParkMeshes::Outside(const ParkPlan& plan) {
    MeshMaker maker;
    constexpr float street = 36, horizon = 560, nearestHill = 300, step = FieldShape::wallStep;
    maker.color = Color::Hex(0x56646E);
    plan.Ring(maker, {plan.lower.behind, 0}, {street, 0});
    maker.color = Darker(plan.grass, 0.35f);
    auto far = [](float angle) { return Engine::Forward(Engine::Yaw(angle)) * horizon; };
    for (float angle = -180; angle < 180; angle += step)
        maker.Quad(plan.shape.AtWall(angle, street), far(angle), far(angle + step),
                   plan.shape.AtWall(angle + step, street));

    const Color haze = Color::Hex(0xCFE0E4), woods = Darker(plan.grass, 0.25f);
    Random hills(uint64_t(plan.club), "hills");
    AddHills(maker, Mix(woods, haze, 0.6f), horizon - 30, 22, 58, hills);
    AddHills(maker, Mix(woods, haze, 0.35f), horizon - 190, 4, 28, hills);

    Random chance(uint64_t(plan.club), "trees");
    for (float angle = -90; angle < 90; angle += chance.Float(1.2f, 3)) {
        float size = chance.Float(5, 8);
        Vec3 foot = plan.shape.AtWall(angle, street + chance.Float(6, 30));
        maker.color = Darker(Mix(plan.grass, Color::Hex(0x6F9440), chance.Float(0, 0.6f)), chance.Float(0.15f, 0.5f));
        maker.place = glm::scale(glm::translate(Mat4(1), foot), Vec3(size, size * chance.Float(1.1f, 1.5f), size));
        maker.Sphere({0, 0.9f, 0}, 1, 9);
    }
    auto mesh = maker.Done();
    for (MeshVertex& vertex : mesh->vertices)  // from afar a hill has no edges
        if (glm::length(Vec2(vertex.position.x, vertex.position.z)) > nearestHill) vertex.normal = {0, 1, 0};
    return mesh;
}

// Each tower carries a board of lamps that faces the field, and at night a halo around it.
ParkMeshes::Towers ParkMeshes::LightTowers(const ParkPlan& plan) {
    MeshMaker poles, shining, glowing;
    poles.color = ParkPlan::concrete;
    shining.color = Color::Hex(0xFFF3D2);
    for (float angle : towerAngles) {
        Vec3 foot = plan.shape.AtWall(angle, towerBehind);
        poles.place = shining.place = glowing.place =
            glm::translate(Mat4(1), foot) * glm::mat4_cast(Engine::Yaw(angle));
        poles.Cylinder({0, 0, 0}, {0, towerHeight, 0}, 0.7f, 0.3f, 8);
        poles.Box({0, towerHeight + 2.3f, 0}, {7.6f, 4.6f, 0.5f});
        for (int i = 0; i < 15; ++i) {
            Vec3 bulb{(float(i % 5) - 2) * 1.5f, towerHeight + 0.8f + float(i / 5) * 1.5f, -0.26f};
            shining.Cylinder(bulb, bulb - Vec3(0, 0, 0.05f), 0.56f, 0.56f, 12);
        }
        float low = towerHeight - 11.7f, high = towerHeight + 16.3f;
        glowing.Quad({-20, low, -1}, {-20, high, -1}, {20, high, -1}, {20, low, -1});
    }
    return {poles.Done(), shining.Done(), glowing.Done()};
}

// What all towers together throw on the grass: they are aimed at the infield, and each lights what lies before it.
Shared<Texture> ParkMeshes::Lamplight(const ParkPlan& plan, Box area) {
    constexpr int size = 64;
    constexpr Vec3 aim(0, 0, 28);
    std::vector<Vec3> lamps;
    for (float angle : towerAngles) lamps.push_back(plan.shape.AtWall(angle, towerBehind, towerHeight));
    auto light = MakeShared<Texture>("lamplight", size, size);
    for (int i = 0; i < size * size; ++i) {
        Vec2 spot = area.min + (Vec2(i % size, i / size) + 0.5f) / float(size) * area.size();
        float sum = 0;
        for (Vec3 lamp : lamps) {
            Vec3 way = Vec3(spot.x, 0, spot.y) - lamp;
            float beam = glm::dot(glm::normalize(way), glm::normalize(aim - lamp));
            sum += std::pow(std::max(beam, 0.0f), 24.0f) * 110 / glm::length(way);
        }
        uint32_t bytes = Mix(Color::Hex(0), Color::Hex(0xFFF0D4), std::min(sum / 9, 1.0f)).Packed();
        std::memcpy(&light->pixels[size_t(i) * 4], &bytes, 4);
    }
    return light;
}
