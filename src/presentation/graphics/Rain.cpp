#include "presentation/graphics/Rain.h"

#include <glm/gtc/matrix_transform.hpp>

#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"
#include "runtime/world/World.h"

COMPONENT(Rain)

namespace {
constexpr float height = 8;  // after which the same drops come again
constexpr float nearest = 2, farthest = 20, wind = 0.12f, comes = 2;
}  // namespace

void Rain::OnCreated() {
    MeshMaker maker;
    Random chance(11, "rain");
    for (int i = 0; i < 420; ++i) {
        float far = chance.Float(nearest, farthest), side = far * chance.Float(-0.75f, 0.75f);
        Vec3 low(side, chance.Float(0, height), far), high = low + Vec3(wind, 1, 0) * chance.Float(0.25f, 0.5f);
        Vec3 wide(0.0012f * far, 0, 0);  // far ones are as wide on the screen
        for (float level : {0.0f, height}) {
            Vec3 up(level * wind, level, 0);
            maker.Quad(low + up - wide, high + up - wide, high + up + wide, low + up + wide);
        }
    }
    drops = maker.Done();
    for (MeshVertex& vertex : drops->vertices) vertex.normal = {0, 1, 0};
}

void Rain::OnShown() {
    WorldPart::OnShown();
    strength = 0;
}

void Rain::OnFrame() { strength = std::min(strength + Clock::Delta() / comes, 1.0f); }

void Rain::AddTo(RenderScene& scene) {
    scene.fog = {World::ambient, density * strength};
    auto camera = Camera::Main();
    if (!camera) return;
    // A long lens sees the same drops farther off, so it rains as hard in every view, and hides nobody.
    constexpr float seenThrough = 42;  // degrees
    const float farther = std::tan(glm::radians(seenThrough) / 2) / std::tan(glm::radians(camera->fieldOfView) / 2);
    scene.fog.density /= std::max(farther, 1.0f);
    const Vec3 ahead = camera->forward(), up(0, 1, 0);
    const float around = std::atan2(ahead.x, ahead.z);
    const Mat4 view(Vec4(std::cos(around), 0, -std::sin(around), 0), Vec4(up, 0), Vec4(ahead * farther, 0),
                    Vec4(camera->object().WorldPosition() - up * (height / 2), 1));
    const float fallen = std::fmod(float(std::fmod(Clock::GameTime(), 3600)) * speed, height);
    scene.things.push_back({.mesh = drops.get(),
                            .place = glm::translate(view, -Vec3(wind, 1, 0) * fallen),
                            .color = Color(0.9f, 0.95f, 1, 0.4f * strength),
                            .layers = layers(),
                            .castsShadow = false,
                            .receivesShadows = false});
}
