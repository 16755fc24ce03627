#include "presentation/camera/SmoothFov.h"
#include "presentation/camera/SmoothMove.h"
#include "presentation/camera/SmoothNear.h"
#include "presentation/camera/SmoothPositionLook.h"
#include "presentation/camera/SmoothRotate.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"

COMPONENT(SmoothFov)
COMPONENT(SmoothNear)
COMPONENT(SmoothMove)
COMPONENT(SmoothPositionLook)
COMPONENT(SmoothRotate)

void SmoothFov::OnCreated() { _myCamera = object().Get<Camera>(); }

void SmoothFov::Set(float fOrig, float fTarget, float fDelay, float fDuration) {
    if (_myCamera) Start(fOrig < 0 ? _myCamera->fieldOfView : fOrig, fTarget, fDelay, fDuration);
}

void SmoothFov::Apply(float weight) { _myCamera->fieldOfView = glm::mix(orig, target, weight); }

void SmoothNear::OnCreated() { _myCamera = object().Get<Camera>(); }

void SmoothNear::Set(float fOrig, float fTarget, float fDelay, float fDuration) {
    if (_myCamera) Start(fOrig, fTarget, fDelay, fDuration);
}

void SmoothNear::Apply(float weight) { _myCamera->nearPlane = glm::mix(orig, target, weight); }

void SmoothMove::Set(Vec3 vTarget, float fDelay, float fDuration) {
    Start(object().WorldPosition(), vTarget, fDelay, fDuration);
}

void SmoothMove::Apply(float weight) { object().SetWorldPosition(glm::mix(orig, target, weight)); }

void SmoothPositionLook::Apply(float weight) { object().LookAt(glm::mix(orig, target, weight)); }

void SmoothRotate::Apply(float weight) { object().SetWorldRotation(Nlerp(orig, target, weight)); }
