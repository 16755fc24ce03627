#include "match/presentation/camera/CameraRig.h"

#include "presentation/camera/BetweenSteps.h"
#include "presentation/camera/DepthOfFieldSetter.h"
#include "presentation/camera/SmoothFov.h"
#include "presentation/camera/SmoothLookAt.h"
#include "presentation/camera/SmoothMove.h"
#include "presentation/camera/SmoothNear.h"
#include "presentation/camera/SmoothPositionLook.h"
#include "runtime/object/SceneObject.h"

namespace Match {
void CameraRig::Mount(SceneObject& object) {
    camera = object.Get<Camera>();
    if (!camera) return;
    // It moves before it looks.
    move = object.GetOrAdd<SmoothMove>();
    look = object.GetOrAdd<SmoothPositionLook>();
    followed = object.GetOrAdd<SmoothLookAt>();
    view = object.GetOrAdd<SmoothFov>();
    nearest = object.GetOrAdd<SmoothNear>();
    betweenSteps = object.GetOrAdd<BetweenSteps>();
    focus = DepthOfFieldSetter::Setup(camera, object);
}

void CameraRig::Stop() { move->Stop(), look->Stop(), view->Stop(), nearest->Stop(); }
}  // namespace Match
