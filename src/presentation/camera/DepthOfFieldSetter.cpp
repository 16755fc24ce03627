#include "presentation/camera/DepthOfFieldSetter.h"

#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"
#include "runtime/world/PostVolume.h"

COMPONENT(DepthOfFieldSetter)

using FocusType = CameraFocus::FocusType;

Ref<DepthOfFieldSetter> DepthOfFieldSetter::Setup(Ref<Camera> cam, SceneObject& group) {
    auto volume = group.GetBelow<PostVolume>();
    if (!volume) return {};
    auto setter = volume->object().GetOrAdd<DepthOfFieldSetter>();
    setter->cam = cam ? cam : Camera::Main();
    setter->volume = volume;
    return setter;
}

void DepthOfFieldSetter::Apply(const std::optional<CameraFocus>& focus, Ref<SceneObject> focused) {
    data = focus;
    target = focused;
    Adjust();
}

void DepthOfFieldSetter::Adjust() {
    if (!volume) return;
    PostVolume::DepthOfField& dof = volume->depthOfField;
    dof.active = CheckActive();
    if (!dof.active) return;
    dof.aperture = data->aperture;
    dof.focalLength = data->focalLength;
    dof.distance = GetFocusDistance();
}

bool DepthOfFieldSetter::CheckActive() const {
    return object().Active() && data && (data->focusType != FocusType::Object || target);
}

void DepthOfFieldSetter::OnLateFrame() {
    if (!cam || !volume || !volume->depthOfField.active) return;
    if (!data)
        volume->depthOfField.active = false;
    else if (data->focusType != FocusType::Distance)
        volume->depthOfField.distance = GetFocusDistance();
}

float DepthOfFieldSetter::GetFocusDistance() const {
    if (!data) return 0;
    bool hasPoint = data->focusType == FocusType::Position || (data->focusType == FocusType::Object && target);
    if (!cam || !hasPoint) return data->focusDistance;
    Vec3 point = data->focusType == FocusType::Object ? target->WorldPosition() : data->focusPosition;
    return glm::dot(point - cam->object().WorldPosition(), cam->forward());
}
