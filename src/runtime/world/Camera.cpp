#include "runtime/world/Camera.h"

#include "runtime/draw/RenderTexture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Screen.h"
#include "runtime/world/PostVolume.h"
#include "runtime/world/World.h"

COMPONENT(Camera)

Ref<Camera> Camera::Main() {
    for (Camera* camera : World::cameras)
        if (!camera->target) return camera;
    return {};
}

void Camera::OnShown() {
    auto later = std::upper_bound(World::cameras.begin(), World::cameras.end(), this,
                                  [](Camera* a, Camera* b) { return a->order < b->order; });
    World::cameras.insert(later, this);
}

void Camera::OnHidden() { std::erase(World::cameras, this); }

Vec3 Camera::forward() const { return object().WorldRotation() * Vec3(0, 0, 1); }

Camera::Pose Camera::pose() const { return {object().WorldPosition(), object().WorldRotation(), fieldOfView}; }

View Camera::ToView() const {
    View view;
    Pose shown = shownPose.value_or(pose());
    view.at = shown.at;
    view.turn = shown.turn;
    view.fieldOfView = shown.fieldOfView;
    view.near = nearPlane;
    view.far = farPlane;
    view.layers = uint32_t(layers);
    view.shadowDistance = shadowDistance;
    view.showsSky = background == Background::Sky;
    if (background == Background::Color) view.background = backgroundColor;
    if (hasEffects) PostVolume::Apply(view);
    return view;
}

Vec3 Camera::WorldToScreen(Vec3 place) const {
    Vec2 size = target ? target->size() : Screen::size();
    Vec4 seen = ToView().ToScreen(size.x / size.y) * Vec4(place, 1);
    return {(Vec2(seen) / seen.w + 1.0f) * 0.5f * size, seen.w};
}

Vec3 Camera::ScreenToWorld(Vec3 pixel) const {
    Vec2 size = target ? target->size() : Screen::size();
    Vec2 way = (Vec2(pixel) / size * 2.0f - 1.0f) * std::tan(glm::radians(fieldOfView) / 2) * pixel.z;
    return object().WorldPosition() + object().WorldRotation() * Vec3(way.x * size.x / size.y, way.y, pixel.z);
}
