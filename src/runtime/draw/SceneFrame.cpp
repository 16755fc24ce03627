#include "runtime/draw/SceneFrame.h"

#include "runtime/device/Device.h"

#include <glm/gtc/matrix_transform.hpp>

namespace {
Vec4 Light(Color color) { return {color.r, color.g, color.b, color.a}; }

// The sun sees a ball around what is near enough to the eye. The ball keeps its size when the eye turns, and moves by
// whole dots of the shadow picture, so that shadows don't crawl.
Mat4 ShadowBox(const RenderScene::Sun& sun, const View& view, float aspect) {
    float high = std::tan(glm::radians(view.fieldOfView) / 2), wide = high * aspect;
    float corner = 1 + high * high + wide * wide;  // squared distance of a corner one metre ahead
    float ahead = std::min(view.shadowDistance, view.shadowDistance * corner / 2);
    float radius = std::sqrt((view.shadowDistance - ahead) * (view.shadowDistance - ahead) +
                             view.shadowDistance * view.shadowDistance * (corner - 1));
    // Turned, since edges that run along the rows of dots would show them as long steps.
    Quat turn = View::Towards(sun.way) * glm::angleAxis(0.6f, Vec3(0, 0, 1));
    Vec3 center = glm::conjugate(turn) * (view.at + view.turn * Vec3(0, 0, ahead));
    float dot = 2 * radius / float(SceneFrame::ShadowSize());
    center = {std::floor(center.x / dot) * dot, std::floor(center.y / dot) * dot, center.z};
    Mat4 box = glm::orthoLH_NO(center.x - radius, center.x + radius, center.y - radius, center.y + radius,
                               center.z - radius, center.z + radius);
    return box * glm::mat4_cast(glm::conjugate(turn));
}
}  // namespace

int SceneFrame::ShadowSize() { return Device::QualityLevel() > 0 ? 2048 : 768; }

SceneFrame::SceneFrame(const RenderScene& scene, const View& view, float aspect)
    : toScreen(view.ToScreen(aspect)),
      fromScreen(glm::inverse(toScreen)),
      toShadow(ShadowBox(scene.sun, view, aspect)),
      eye(view.at, scene.fog.from),
      toSun(-glm::normalize(scene.sun.way), scene.sun.shadow),
      sunLight(Light(scene.sun.light)),
      ambient(Light(scene.ambient * scene.probes.above)),
      below(Light(scene.ambient * scene.probes.below)),
      baked(scene.bakedArea.min, 1.0f / scene.bakedArea.size()),
      fog(Light(scene.fog.color)) {
    fog.w = scene.fog.density;
    sunLight.w = view.depthOfField.focalLength > 0;
    below.w = scene.mirror.intensity;
    size_t count = std::min(scene.lamps.size(), RenderScene::mostLamps);
    ambient.w = float(count);
    for (size_t i = 0; i < count; ++i) {
        const RenderScene::Lamp& lamp = scene.lamps[i];
        lampAt[i] = {lamp.at, lamp.reach};
        lampWay[i] = {glm::normalize(lamp.way), std::cos(glm::radians(lamp.angle))};
        lampLight[i] = Light(lamp.light);
    }
}
