#pragma once
#include "engine/core/EngineTypes.h"
#include "foundation/Singleton.h"
#include "match/data/GameStateType.h"
#include "match/presentation/camera/CameraRig.h"
#include "match/presentation/camera/CameraSetter.h"
#include "match/presentation/camera/HitFilm.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Match {
struct ACamera;

// The one camera that films a match: which shot it is in, and whom it follows. It is the scene's "BatterCamera";
// without one it only keeps track of its shot, so that a match goes the same way seen and unseen.
class GameCamera : public Singleton<GameCamera> {
public:
    void Initialize();
    void Destroy();
    void FixedUpdate();

    // Nothing happens while it is locked, or when that is its shot already. A left-hander mirrors it.
    void ActiveCamera(CameraType type, bool mirror = false, Ref<SceneObject> target = {});
    void ActiveGameCamera(bool active);
    void CheckDefenderCamera(bool overrun);  // back to the ball, unless it runs with the batter
    void SetTarget(Ref<SceneObject> target);
    void SetAfterError(bool isOn);  // it finds the ball again, slowly
    void SetLookAt(Vec3 point);
    void SetLookAt(Ref<SceneObject> target);
    void SetSmoothLookAt(Ref<SceneObject> target);
    void SetupThrowToInfieldCam(float time);
    void Shake();
    void FollowOffTheBat(Vec3 ball);  // from behind the plate. Who looks from beyond the mound sees it come anyway

    // The families of shots from which the user has chosen one. His choice is kept for the next match.
    void ActiveViewCamera();
    void NextViewCamera();
    void ActiveBatterCamera(bool mirror);
    void NextBatterCamera(bool mirror);
    void ActivePitcherCamera(bool mirror, bool batterFirstBall, GameStateType state);
    void ActivePitcherCamera_Classic(bool mirror, CameraType forceType = CameraType::None);
    void NextPitcherCamera(bool mirror);
    void ActiveSimulationCamera();
    void NextSimulationCamera();

    Ref<Camera> camera() const { return rig.camera; }
    Vec3 TargetPos() const;
    Ref<SceneObject> followed() const;  // softly; where the ball goes meanwhile is of no matter then
    bool isActiveName() const;
    bool isBeyondTheMound() const { return shownShot && shownShot->position.z > 0; }
    bool isActiveCatcherArm() const { return shownShot && shownShot->activeCatcherArm; }

    bool isLock = false;
    CameraType cameraType = CameraType::None;
    CameraActionType actionType = CameraActionType::None;
    float curCamTime = 0;  // seconds in this shot
    Ref<SceneObject> goTarget;

    // Of each family
    struct Chosen {
        CameraType view{}, batter{}, pitcher{}, simulation{};
        int number = 0;  // the latest one's, within its family
    };
    Chosen chosen;

    // What the kinds of camera work with
    CameraRig rig;
    HitFilm film;

private:
    const ACamera* CurACamera() const;
    void Focus();
    void Film(const CameraSetter::Shot* shot, bool mirror);
    void Choose(const char* key, CameraType choice, CameraType first, bool mirror);
    void ActivePitcherZoomCamera(bool left, bool zoomInMove);
    void UpdateShake();

    CameraSetter cameraSetter;
    const CameraSetter::Shot* shownShot = nullptr;  // a type without a row leaves it as it is
    struct Shaking {
        float rest = 0, view = 0;  // seconds, and the field of view that it comes back to
    };
    Shaking shaking;
    std::optional<Vec3> targetAfterError;
};
}  // namespace Match
