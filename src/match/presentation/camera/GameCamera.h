#pragma once
#include "foundation/Singleton.h"
#include "match/data/GameStateType.h"
#include "match/presentation/camera/CameraType.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Match {
// The one camera that films a match: which shot it is in, and whom it follows.
class GameCamera : public Singleton<GameCamera> {
public:
    void Initialize();
    void Destroy();
    void FixedUpdate();

    // Nothing happens while it is locked, or when that is its shot already.
    void ActiveCamera(CameraType type, bool mirror = false, Ref<SceneObject> target = {});
    void ActiveGameCamera(bool active) { isActive = active; }
    void SetTarget(Ref<SceneObject> target) { goTarget = target; }
    void SetLookAt(Ref<SceneObject> target) { goTarget = target; }
    void Shake();

    // The families of shots from which the user has chosen one
    void ActiveViewCamera();
    void NextViewCamera();
    void ActiveBatterCamera(bool mirror);
    void NextBatterCamera(bool mirror);
    void ActivePitcherCamera(bool mirror, bool batterFirstBall, GameStateType state);
    void NextPitcherCamera(bool mirror);
    void ActiveSimuationCamera();
    void NextSimulationCamera();

    bool isActiveCatcherArm() const { return true; }

    bool isLock = false, isActive = false;
    CameraType cameraType = CameraType::None;
    float curCamTime = 0, shakeTime = 0;
    Ref<SceneObject> goTarget;
    CameraType curViewCamera{}, curBatterCamera{}, curPitcherCamera{}, curSimulationCamera{};
};
}  // namespace Match
