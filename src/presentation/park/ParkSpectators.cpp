#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "presentation/park/ParkMeshes.h"
#include "runtime/base/Random.h"
#include "runtime/draw/Mesh.h"
#include "runtime/draw/RenderScene.h"

namespace {
using Tier = ParkPlan::Tier;

constexpr Color streetClothes[] = {Color::Hex(0xF8F1E2), Color::Hex(0xC9D2DA), Color::Hex(0x5F7E93),
                                   Color::Hex(0x2B3A4A), Color::Hex(0xC9705A), Color::Hex(0x4A73A8),
                                   Color::Hex(0x8FAE96), Color::Hex(0xD9B25E)};

// Shoulders and a head, flat. The texture place tells the shader which is which, how far from his middle, and how high
// up. An outline is given from below and mirrored.
Shared<Mesh> Silhouette(std::initializer_list<Vec2> body, std::initializer_list<Vec2> head) {
    auto mesh = MakeShared<Mesh>();
    auto outline = [&](std::initializer_list<Vec2> half, float part, float z) {
        uint32_t first = uint32_t(mesh->vertices.size()), count = uint32_t(half.size());
        float low = half.begin()->y, high = half.end()[-1].y;
        for (float side : {-1.0f, 1.0f})
            for (Vec2 point : half)
                mesh->vertices.push_back({.position = {side * point.x, point.y, z},
                                          .uv = {part + 0.5f + side * point.x, (point.y - low) / (high - low)}});
        for (uint32_t i = first; i + 1 < first + count; ++i)
            for (uint32_t corner : {i, i + 1, i + 1 + count, i, i + 1 + count, i + count})
                mesh->indices.push_back(corner);
    };
    outline(body, 0, 0);
    outline(head, 2, -0.03f);
    mesh->Changed();
    return mesh;
}

Shared<Mesh> Spectator() {
    auto mesh = Silhouette({{0.27f, 0}, {0.29f, 0.36f}, {0.25f, 0.5f}, {0.16f, 0.57f}, {0.06f, 0.61f}},
                           {{0.045f, 0.59f}, {0.1f, 0.67f}, {0.118f, 0.78f}, {0.1f, 0.87f}, {0.05f, 0.92f}});
    // His arms wait behind him until he cheers: the vertex stage raises what has a uv.x above 4.
    for (float side : {-1.0f, 1.0f}) {
        auto first = uint32_t(mesh->vertices.size());
        for (Vec2 point : {Vec2(0.12f, 0.4f), Vec2(0.13f, 0.5f), Vec2(0.21f, 0.5f), Vec2(0.22f, 0.4f)})
            mesh->vertices.push_back(
                {.position = {side * point.x, point.y, 0.04f}, .uv = {4.5f + side * point.x, point.y > 0.45f ? 1 : 0}});
        for (uint32_t corner : {0u, 1u, 2u, 0u, 2u, 3u}) mesh->indices.push_back(first + corner);
    }
    mesh->Changed();
    mesh->coarse = Silhouette({{0.29f, 0}, {0.2f, 0.59f}}, {{0.09f, 0.6f}, {0.1f, 0.9f}});
    return mesh;
}

// From afar the colours of all of them run into one another.
Color ShirtOf(const ParkPlan& plan, bool isNear, Random& chance) {
    const float hazy = isNear ? 0.2f : 0.3f;
    float pick = chance.Float(0, 1);
    Color shirt = pick < 0.42f   ? Mix(plan.home, Color::White(), chance.Float(0, 0.15f))
                  : pick < 0.58f ? plan.homeSecond
                                 : streetClothes[chance.Int(0, int(std::size(streetClothes)))];
    return Mix(shirt, plan.seats, chance.Float(0, hazy));
}

// Who sits in a block, and who would in the seats that they leave free.
struct Sitters {
    Shared<Crowd> crowd, inGaps;
    Random gapChance{0, "gaps"};
};

// One row from an aisle to the next.
void SeatRow(Sitters& sitters, const ParkPlan& plan, const Tier& tier, float row, float from, float taken,
             bool showsSeats, Random& chance) {
    bool isNear = &tier == &plan.boxes;  // from afar a crowd reads better when it is drawn a little too large
    float seatWidth = isNear ? 0.62f : 0.85f, size = isNear ? 0.88f : 1.1f;
    float step = isNear ? ParkPlan::aisleEvery : FieldShape::wallStep;
    for (float angle = from; angle < from + ParkPlan::aisleEvery; angle += step) {
        if (!tier.Reaches(angle + step / 2)) continue;
        Vec3 left = plan.shape.AtWall(angle, tier.BehindAt(row), tier.HeightAt(row));
        Vec3 right = plan.shape.AtWall(angle + step, tier.BehindAt(row), tier.HeightAt(row));
        Vec3 along = glm::normalize(right - left);
        if (ParkPlan::HasAisle(angle)) left += along * ParkPlan::aisleWidth / 2.0f;
        if (ParkPlan::HasAisle(angle + step)) right -= along * ParkPlan::aisleWidth / 2.0f;
        float seats = std::round(glm::dot(right - left, along) / seatWidth);
        for (float seat = 0.5f; seat < seats; ++seat) {
            const bool isTaken = chance.Chance(taken), isGap = !isTaken && !showsSeats;
            if (isGap && !sitters.inGaps) continue;
            Random& his = isGap ? sitters.gapChance : chance;
            Vec3 at = glm::mix(left, right, (seat + his.Float(-0.15f, 0.15f)) / seats);
            // Everybody looks toward home plate.
            Mat4 place = glm::translate(Mat4(1), at) * glm::mat4_cast(Engine::Yaw(Engine::Heading(at)));
            const Vec3 build = size * Vec3(1, his.Float(0.92f, 1.1f), 1);
            (isGap ? sitters.inGaps : sitters.crowd)
                ->Add(glm::scale(place, build), isTaken || isGap ? ShirtOf(plan, isNear, his) : Color::Clear());
        }
    }
}

// Rows of a tier.
struct Seats {
    const Tier* tier;
    int from, to;
};

// Those who sit there between two angles, as one block.
void Fill(std::vector<ParkMeshes::Block>& blocks, Sitters sitters, const ParkPlan& plan,
          const std::vector<Seats>& seats, float from, float to, Random& chance) {
    for (float angle = from; angle < to; angle += ParkPlan::aisleEvery)
        for (auto [tier, first, last] : seats)
            for (float row = float(first) + 0.6f; row < float(last); ++row) {
                float taken = std::abs(angle) > 70 ? 0.85f : 0.62f;  // the good seats go first
                if (tier == &plan.boxes) taken = 0.94f;
                if (tier == &plan.upper) taken -= 0.15f + row * 0.02f;
                SeatRow(sitters, plan, *tier, row, angle, taken, tier == &plan.boxes && last == plan.bestRows, chance);
            }
    for (const Shared<Crowd>& crowd : {sitters.crowd, sitters.inGaps}) {
        if (!crowd || crowd->copies().empty()) continue;
        Vec3 low(1e9f), high(-1e9f);
        for (const Crowd::Copy& copy : crowd->copies()) {
            low = glm::min(low, copy.place());
            high = glm::max(high, copy.place());
        }
        blocks.push_back({crowd, (low + high) / 2.0f, glm::distance(low, high) / 2 + 1.2f, crowd == sitters.inGaps});
    }
}
}  // namespace

// The pitcher's camera looks into the boxes and sees no other tier, and only a few of their rows.
std::vector<ParkMeshes::Block> ParkMeshes::Spectators(const ParkPlan& plan, const Shared<Material>& fans,
                                                      const Shared<Mesh>& guest, const Shared<Material>& guests) {
    constexpr float edges[] = {-180, -162, -144, -117, -72, -54, -36, -18, 0, 18, 36, 54, 72, 117, 144, 162, 180};
    const std::vector<Seats> stands{{&plan.lower, 0, plan.lower.rows}, {&plan.upper, 0, plan.upper.rows}};
    const std::vector<Seats> bestSeats{{&plan.boxes, 0, plan.bestRows}};
    const std::vector<Seats> behind{{&plan.boxes, plan.bestRows, plan.boxes.rows}};
    const Shared<Mesh> spectator = Spectator();
    Random chance(uint64_t(plan.club), "crowd");
    std::vector<Block> blocks;
    auto crowd = [&] { return MakeShared<Crowd>(spectator, fans); };
    constexpr float fair = 54;  // degrees, with some to spare: where home runs go
    for (size_t i = 1; i < std::size(edges); ++i) {
        const bool isFair = edges[i - 1] >= -fair && edges[i] <= fair;
        Fill(blocks, {crowd(), isFair ? crowd() : nullptr}, plan, stands, edges[i - 1], edges[i], chance);
        Fill(blocks, {crowd(), nullptr}, plan, behind, edges[i - 1], edges[i], chance);
        for (float from = edges[i - 1]; from < edges[i]; from += ParkPlan::aisleEvery)
            Fill(blocks, {MakeShared<Crowd>(guest, guests), nullptr}, plan, bestSeats, from,
                 from + ParkPlan::aisleEvery, chance);
    }
    return blocks;
}
