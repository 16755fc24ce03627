#include "match/presentation/players/BatTrail.h"

#include "runtime/draw/Mesh.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/SceneObject.h"

namespace {
constexpr float lasts = 0.07f;
}

void BatTrail::Follow(const SceneObject& bat, float seconds) {
    constexpr float handle = 0.3f, tip = 0.84f, slowest = 9;  // metres up the bat, metres a second
    Mat4 toWorld = bat.ToWorld();
    Place now{toWorld * Vec4(0, handle, 0, 1), toWorld * Vec4(0, tip, 0, 1)};
    for (Place& place : places) place.age += seconds;
    while (!places.empty() && places.back().age > lasts) places.pop_back();
    bool isFast = !places.empty() && glm::distance(places[0].high, now.high) > slowest * seconds;
    if (!isFast) places.clear();
    if (seconds > 0) places.push_front(now);
}

// A curve between the places, so that a swing is round at any frame rate.
void BatTrail::AddTo(RenderScene& scene) {
    constexpr int pieces = 5;
    if (places.size() < 2) return;
    if (!ribbon) ribbon = MakeShared<Mesh>();
    ribbon->vertices.clear(), ribbon->indices.clear();
    auto at = [&](size_t i, Vec3 Place::*end) { return places[std::min(i, places.size() - 1)].*end; };
    auto curve = [&](size_t i, float share, Vec3 Place::*end) {
        Vec3 a = at(i, end), b = at(i + 1, end), before = i ? at(i - 1, end) : a + (a - b), after = at(i + 2, end);
        Vec3 leaves = (b - before) * 0.5f, arrives = (after - a) * 0.5f;
        float s = share, s2 = s * s, s3 = s2 * s;
        return a * (2 * s3 - 3 * s2 + 1) + leaves * (s3 - 2 * s2 + s) + b * (3 * s2 - 2 * s3) + arrives * (s3 - s2);
    };
    for (size_t i = 0; i + 1 < places.size(); ++i)
        for (int piece = 0; piece <= pieces; ++piece) {
            float share = float(piece) / pieces, age = glm::mix(places[i].age, places[i + 1].age, share);
            auto alpha = uint8_t(255 * 0.5f * glm::clamp(1 - age / lasts, 0.0f, 1.0f));
            for (Vec3 Place::*end : {&Place::low, &Place::high})
                ribbon->vertices.push_back({.position = curve(i, share, end),
                                            .color = 0x00C4E4FFu | uint32_t(end == &Place::low ? 0 : alpha) << 24});
            auto last = uint32_t(ribbon->vertices.size());
            if (piece)
                for (uint32_t corner : {4u, 3u, 1u, 4u, 1u, 2u, 4u, 1u, 3u, 4u, 2u, 1u})  // both sides
                    ribbon->indices.push_back(last - corner);
        }
    ribbon->Changed();
    scene.things.push_back(
        {.mesh = ribbon.get(), .color = {1, 1, 1, 0.99f}, .castsShadow = false, .receivesShadows = false});
}
