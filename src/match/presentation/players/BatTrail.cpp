#include "match/presentation/players/BatTrail.h"

#include "runtime/draw/Mesh.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/SceneObject.h"

namespace {
constexpr float lasts = 0.06f;
constexpr float handle = 0.3f, tip = 0.84f;  // metres up the bat
}  // namespace

void BatTrail::Follow(const SceneObject& bat, float seconds) {
    constexpr float slow = 9, fast = 18;  // metres a second
    if (seconds <= 0) return;
    const Mat4 toWorld = bat.ToWorld();
    Place now{toWorld * Vec4(0, handle, 0, 1), toWorld * Vec4(0, tip, 0, 1)};
    if (count > 0) now.strength = glm::smoothstep(slow, fast, glm::distance(places[0].high, now.high) / seconds);
    for (int i = 0; i < count; ++i) places[i].age += seconds;
    // One that has faded stays, so that the end of the trail fades too.
    while (count > 1 && places[count - 2].age > lasts) --count;
    std::shift_right(places.begin(), places.end(), 1);
    places[0] = now;
    count = std::min(count + 1, int(places.size()));
}

Vec3 BatTrail::At(int i, Vec3 Place::*end) const {
    if (i >= 0 && i < count) return places[i].*end;
    const int last = i < 0 ? 0 : count - 1, inwards = i < 0 ? 1 : -1;
    const Vec3 a = places[last].*end, b = places[last + inwards].*end;
    return count > 2 ? 3.0f * (a - b) + places[last + 2 * inwards].*end : 2.0f * a - b;
}

Vec3 BatTrail::Between(int i, float share, Vec3 Place::*end) const {
    const Vec3 a = At(i, end), b = At(i + 1, end);
    const Vec3 leaves = (b - At(i - 1, end)) * 0.5f, arrives = (At(i + 2, end) - a) * 0.5f;
    const float s = share, s2 = s * s, s3 = s2 * s;
    return a * (2 * s3 - 3 * s2 + 1) + leaves * (s3 - 2 * s2 + s) + b * (3 * s2 - 2 * s3) + arrives * (s3 - s2);
}

// A curve between the places, on which the bat keeps its length: so a swing is round at any frame rate.
void BatTrail::AddTo(RenderScene& scene) {
    constexpr int pieces = 8;
    constexpr float strongest = 0.45f;
    if (count < 2 || std::none_of(places.begin(), places.begin() + count, [](auto& each) { return each.strength > 0; }))
        return;
    if (!ribbon) ribbon = MakeShared<Mesh>();
    ribbon->vertices.clear(), ribbon->indices.clear();
    for (int i = 0; i + 1 < count; ++i)
        for (int piece = 0; piece <= pieces; ++piece) {
            const float share = float(piece) / pieces;
            const float left = 1 - glm::mix(places[i].age, places[i + 1].age, share) / lasts;
            const float strength = glm::mix(places[i].strength, places[i + 1].strength, share);
            const auto alpha = uint32_t(255 * strongest * strength * std::pow(std::max(left, 0.0f), 1.5f));
            const Vec3 low = Between(i, share, &Place::low);
            const Vec3 high = low + (tip - handle) * glm::normalize(Between(i, share, &Place::high) - low);
            ribbon->vertices.push_back({.position = low, .color = 0x00C4E4FFu});
            ribbon->vertices.push_back({.position = high, .color = 0x00C4E4FFu | alpha << 24});
            auto last = uint32_t(ribbon->vertices.size());
            if (piece)
                for (uint32_t corner : {4u, 3u, 1u, 4u, 1u, 2u, 4u, 1u, 3u, 4u, 2u, 1u})  // both sides
                    ribbon->indices.push_back(last - corner);
        }
    ribbon->Changed();
    scene.things.push_back(
        {.mesh = ribbon.get(), .color = {1, 1, 1, 0.99f}, .castsShadow = false, .receivesShadows = false});
}
