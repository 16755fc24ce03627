#pragma once
#include "runtime/object/Ref.h"

class BetweenSteps;
class Camera;
class DepthOfFieldSetter;
class SceneObject;
class SmoothFov;
class SmoothLookAt;
class SmoothMove;
class SmoothNear;
class SmoothPositionLook;

namespace Match {
// The match camera's parts: what moves, turns and opens it softly, and what keeps its picture sharp.
struct CameraRig {
    void Mount(SceneObject& object);
    void Stop();  // it stays as it is now

    Ref<Camera> camera;
    Ref<SmoothMove> move;
    Ref<SmoothPositionLook> look;
    Ref<SmoothLookAt> followed;
    Ref<SmoothFov> view;
    Ref<SmoothNear> nearest;
    Ref<BetweenSteps> betweenSteps;
    Ref<DepthOfFieldSetter> focus;
};
}  // namespace Match
