#pragma once
#include "match/presentation/CameraData.h"

namespace Match {
class GameCamera;

// A kind of camera: what moves, turns and zooms it during a shot. It keeps nothing; what it starts runs in the camera.
struct ACamera {
    static constexpr float defaultTargetY = 0.9f;
    static Vec3 AtHeight(Vec3 point, float height = defaultTargetY) { return {point.x, height, point.z}; }
    static const ACamera* Of(CameraActionType action);  // none for a shot that stands still

    void (*Setup)(GameCamera& camera);
    void (*UpdateTrace)(GameCamera& camera);  // every fixed step
};
}  // namespace Match
