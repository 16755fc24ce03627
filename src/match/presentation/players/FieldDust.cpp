#include "match/presentation/players/FieldDust.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/field/FieldShape.h"
#include "presentation/park/Ballpark.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/SceneObject.h"
#include "runtime/world/Camera.h"

namespace {
// Even chance without a stream: what is only seen must not touch the game's.
float Scatter(uint32_t count) { return glm::fract(float(count % 4096) * 0.618034f); }
}  // namespace

FieldDust::FieldDust() : material(Material::Create("Tavo Shader/Dust")) {
    for (float number = 0; number < 5; ++number) {
        MeshMaker maker;
        maker.Quad({-1, -1, 0}, {-1, 1, 0}, {1, 1, 0}, {1, -1, 0});
        Shared<Mesh>& card = cards.emplace_back(maker.Done());
        for (MeshVertex& corner : card->vertices)
            corner.uv = {number + 0.001f + 0.998f * (corner.position.x > 0), corner.position.y > 0};
    }
}

// As Field.glsl draws it.
bool FieldDust::IsClay(Vec2 at) {
    float side = std::abs(at.x), behindLine = (side - at.y) * 0.7071f;
    bool isInfield = glm::distance(at, Vec2(0, 18.44f)) < 28.95f && behindLine < 1.7f;
    bool isLawn = (side + std::abs(at.y - 19.3f)) * 0.7071f < 12.2f &&
                  glm::distance(Vec2(side, at.y), Vec2(19.1f, 19.4f)) > 3.96f &&
                  glm::distance(at, Vec2(0, 38.5f)) > 3.96f;
    return glm::distance(at, Vec2(0, 0.3f)) < 4.1f || glm::distance(at, Vec2(0, 18.8f)) < 3 || (isInfield && !isLawn);
}

void FieldDust::Rise(Vec3 at, Vec3 way, float size, int count) {
    constexpr size_t most = 100;
    constexpr float blown = 0.7f,
                    spreads = 2.6f;  // the share of a way that it goes on, and sizes a second to all sides
    constexpr float ofASlide = 0.8f, behind = 0.04f, ahead = 0.12f;  // metres; seconds of its way, along which it rises
    if (!IsClay({at.x, at.z}) || Ballpark::isWet()) return;
    const float thickness = std::min(size / ofASlide, 1.0f);
    at.y = FieldShape::HeightAt(at.x, at.z);
    for (; count > 0 && puffs.size() < most; --count) {
        const uint32_t number = ++risen * 3;
        const float chance = Scatter(number + 1);
        const Vec3 stray = size * Vec3(Scatter(number) - 0.5f, 0, Scatter(number + 2) - 0.5f);
        puffs.push_back({.at = at + stray * 0.6f + way * glm::mix(-behind, ahead, Scatter(number)),
                         .way = way * blown * chance + stray * spreads,
                         .size = size * (0.6f + 0.8f * Scatter(number)),
                         .lasts = std::sqrt(thickness) * (0.5f + 0.5f * chance),
                         .thickness = thickness,
                         .card = risen % cards.size()});
    }
}

void FieldDust::Advance(float seconds) {
    constexpr float slows = 0.35f;  // seconds
    for (Puff& puff : puffs) {
        puff.age += seconds;
        puff.at += puff.way * seconds;
        puff.way *= std::exp(-seconds / slows);
    }
    std::erase_if(puffs, [](const Puff& puff) { return puff.age >= puff.lasts; });
}

// It lies on the ground: each card turns to the camera, and stands on its lower edge.
void FieldDust::AddTo(RenderScene& scene) const {
    constexpr float pale = 0.5f, thickest = 0.8f, flat = 0.42f, fresh = 0.4f;
    auto camera = Camera::Main();
    if (!camera || puffs.empty()) return;
    const Mat4 turn = glm::mat4_cast(camera->shownPose.value_or(camera->pose()).turn);
    const Vec3 up(turn[1]);
    Color color = Mix(clay, Color::Hex(0xFFECD0), pale);
    for (const Puff& puff : puffs) {
        const float share = puff.age / puff.lasts, size = puff.size * glm::mix(fresh, 1.0f, std::sqrt(share));
        const Mat4 place = glm::translate(Mat4(1), puff.at + up * size * flat) * turn;
        color.a = thickest * puff.thickness * (1 - share * share) * std::min(share * 12, 1.0f);
        scene.things.push_back({.mesh = cards[puff.card].get(),
                                .material = material.get(),
                                .place = glm::scale(place, Vec3(size, size * flat, size)),
                                .color = color,
                                .castsShadow = false,
                                .receivesShadows = false});
    }
}
