#include "match/presentation/camera/GameCamera.h"

#include "engine/ball/BallManager.h"
#include "engine/core/EventManager.h"
#include "engine/core/Instance.h"
#include "foundation/settings/GameSetting.h"
#include "match/presentation/camera/ACamera.h"
#include "match/presentation/camera/OffTheBat.h"
#include "presentation/camera/BetweenSteps.h"
#include "presentation/camera/DepthOfFieldSetter.h"
#include "presentation/camera/SmoothFov.h"
#include "presentation/camera/SmoothLookAt.h"
#include "presentation/camera/SmoothMove.h"
#include "runtime/base/Clock.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/object/Stage.h"
#include "ui/app/FPSDisplay.h"

namespace Match {
namespace {
constexpr const char *viewKey = "ViewCameraNumber", *batterKey = "BatterCameraNumber",
                     *pitcherKey = "PitcherCameraNumber", *simulationKey = "SimulationCameraNumber";
constexpr float shaKeCycletime = 0.15f, shake_intensity = 20;

CameraType After(CameraType type) { return CameraType(+type + 1); }

CameraType WithinFamily(CameraType type, CameraType first, CameraType last) {
    return type >= first && type <= last ? type : first;
}

}  // namespace

void GameCamera::Initialize() {
    Destroy();
    auto goCamera = Stage::Find("BatterCamera");
    if (goCamera) rig.Mount(*goCamera);
    cameraSetter.LoadCameraData(bool(camera()));
    auto kept = [&](const char* key, CameraType usual) {
        return camera() ? CameraType(KeyValueStore::Settings().GetInt(key, +usual)) : usual;
    };
    chosen.view = kept(viewKey, CameraType::AutoPlayCamera_01);
    chosen.batter = kept(batterKey, CameraType::Batter_View_02);
    chosen.pitcher = kept(pitcherKey, CameraType::Pitcher_View_01);
    chosen.simulation = kept(simulationKey, CameraType::SimulationCamera_01);
}

void GameCamera::Destroy() {
    rig = {};
    goTarget = {};
    shownShot = nullptr;
    isLock = false;
    cameraType = CameraType::None;
    actionType = CameraActionType::None;
    curCamTime = 0;
    shaking = {};
    targetAfterError.reset();
    film.flight = {};  // the next match counts its hits anew
}

const ACamera* GameCamera::CurACamera() const { return ACamera::Of(actionType); }
Vec3 GameCamera::TargetPos() const { return goTarget ? goTarget->WorldPosition() : Vec3(0); }
Ref<SceneObject> GameCamera::followed() const { return rig.followed ? rig.followed->target : nullptr; }

bool GameCamera::isActiveName() const {
    return shownShot && shownShot->activeName && Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::HitBall;
}

void GameCamera::FixedUpdate() {
    curCamTime += Clock::step;
    if (isLock || !camera()) return;
    if (auto* kind = CurACamera()) kind->UpdateTrace(*this);
    if (targetAfterError) SetLookAt(*targetAfterError = glm::mix(*targetAfterError, TargetPos(), Clock::step));
    UpdateShake();
}

void GameCamera::ActiveCamera(CameraType type, bool mirror, Ref<SceneObject> target) {
    if (isLock || type == cameraType) return;
    const CameraSetter::Shot* shot = cameraSetter.GetCameraData(type);
    FPSDisplay::cameraType = +type;
    cameraType = type;
    actionType = shot ? shot->action : CameraActionType::None;
    curCamTime = 0;
    if (shot) shownShot = shot;
    SetTarget(target);
    if (camera()) Film(shot, mirror);
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::Catcher_Camera_Parts_Set,
                                                      isActiveCatcherArm());
}

// Nothing of the last shot goes on into this one.
void GameCamera::Film(const CameraSetter::Shot* shot, bool mirror) {
    rig.Stop();
    film.frame = {};
    if (shaking.rest > 0) camera()->fieldOfView = shaking.view;
    shaking.rest = 0;
    if (!shot) return;
    SetSmoothLookAt({});
    CameraSetter::ApplyCamera(*camera(), *shot, mirror);
    if (auto* kind = CurACamera()) kind->Setup(*this);
    Focus();
    rig.betweenSteps->Cut(!rig.followed->target && !shot->clip);
}

void GameCamera::ActiveGameCamera(bool active) {
    if (camera()) camera()->object().SetActive(active);
}

void GameCamera::CheckDefenderCamera(bool overrun) {
    if (cameraType == CameraType::TraceCamera_01 || (actionType == CameraActionType::BatterLink && !overrun)) return;
    ActiveCamera(CameraType::TraceCamera_02, false, Engine::Instance::BALL_MANAGER().ballObject);
}

void GameCamera::SetTarget(Ref<SceneObject> target) {
    goTarget = target;
    targetAfterError.reset();
    Focus();
}

// A close-up stays sharp on its man, whoever has the ball meanwhile.
void GameCamera::Focus() {
    if (rig.focus && shownShot)
        rig.focus->Apply(shownShot->dof, rig.followed->target ? rig.followed->target : goTarget);
}

void GameCamera::SetAfterError(bool isOn) { targetAfterError = isOn ? std::optional(TargetPos()) : std::nullopt; }

void GameCamera::SetLookAt(Vec3 point) {
    if (camera()) camera()->object().LookAt(point);
}

void GameCamera::SetLookAt(Ref<SceneObject> target) {
    if (target) SetLookAt(target->WorldPosition());
}

void GameCamera::SetSmoothLookAt(Ref<SceneObject> target) {
    if (!camera() || !shownShot) return;
    rig.followed->target = target;
    rig.followed->offset = shownShot->offset;
    rig.followed->damping = shownShot->damping;
}

void GameCamera::SetupThrowToInfieldCam(float time) {
    constexpr float showsBases = 13;
    film.frame.closest = std::max(film.frame.closest, showsBases);
    if (film.frame.fieldOfView() > 0) return;  // it opens by itself
    if (camera() && camera()->fieldOfView < showsBases) rig.view->Set(camera()->fieldOfView, showsBases, 0, time);
}

void GameCamera::Shake() {
    if (!camera()) return;
    if (shaking.rest <= 0) shaking.view = camera()->fieldOfView;
    shaking.rest = 2 * shaKeCycletime;
}

void GameCamera::UpdateShake() {
    constexpr float half = shaKeCycletime / 2;
    if (shaking.rest <= 0) return;
    shaking.rest = std::max(shaking.rest - Clock::step, 0.0f);
    camera()->fieldOfView =
        shaking.view + (half - std::abs(std::fmod(shaking.rest, shaKeCycletime) - half)) * shake_intensity;
}

void GameCamera::FollowOffTheBat(Vec3 ball) {
    if (isLock || actionType != CameraActionType::None || !shownShot || shownShot->clip) return;
    film.seenOffTheBat = {};
    if (isBeyondTheMound() || !camera()) return;
    float& view = shaking.rest > 0 ? shaking.view : camera()->fieldOfView;
    SceneObject& place = camera()->object();
    const Camera::Pose pose =
        OffTheBat::Follow({place.WorldPosition(), place.WorldRotation(), view}, shownShot->fov, ball, Clock::step);
    place.SetWorldRotation(pose.turn);
    view = pose.fieldOfView;
    film.seenOffTheBat = OffTheBat::PlaceInPicture(ball, pose);
}

void GameCamera::Choose(const char* key, CameraType choice, CameraType first, bool mirror) {
    ActiveCamera(choice, mirror);
    chosen.number = +choice - +first;
    if (camera()) KeyValueStore::Settings().SetInt(key, +choice);
}

void GameCamera::ActiveViewCamera() {
    constexpr auto first = CameraType::AutoPlayCamera_01;
    chosen.view = std::max(chosen.view, first);
    if (+chosen.view - +first >= cameraSetter.autoCamCount() - 1) chosen.view = CameraType::AutoPlayCamera_End;
    Choose(viewKey, chosen.view, first, false);
}

void GameCamera::NextViewCamera() {
    chosen.view = chosen.view == CameraType::AutoPlayCamera_End ? CameraType::AutoPlayCamera_01 : After(chosen.view);
    ActiveViewCamera();
}

void GameCamera::ActiveBatterCamera(bool mirror) {
    chosen.batter = WithinFamily(chosen.batter, CameraType::Batter_View_01, CameraType::Batter_View_04);
    Choose(batterKey, chosen.batter, CameraType::Batter_View_01, mirror);
}

void GameCamera::NextBatterCamera(bool mirror) {
    chosen.batter = After(chosen.batter);
    ActiveBatterCamera(mirror);
}

void GameCamera::ActivePitcherCamera(bool mirror, bool batterFirstBall, GameStateType state) {
    if (GameSetting::pitcherBatterControlType == GameSetting::PITCHER_BATTER_CONTROL_TYPE::Classic)
        ActivePitcherCamera_Classic(mirror);
    else if (state == GameStateType::Ready2Hit)
        ActivePitcherZoomCamera(mirror, batterFirstBall);
    else
        ActiveCamera(CameraType::Pitcher_Release_Cam, mirror);
}

void GameCamera::ActivePitcherCamera_Classic(bool mirror, CameraType forceType) {
    chosen.pitcher = forceType != CameraType::None
                         ? forceType
                         : WithinFamily(chosen.pitcher, CameraType::Pitcher_View_01, CameraType::Pitcher_View_04);
    Choose(pitcherKey, chosen.pitcher, CameraType::Pitcher_View_01, mirror);
}

void GameCamera::NextPitcherCamera(bool mirror) {
    chosen.pitcher = After(chosen.pitcher);
    ActivePitcherCamera_Classic(mirror);
}

// For a new batter it flies in from behind second base.
void GameCamera::ActivePitcherZoomCamera(bool left, bool zoomInMove) {
    constexpr float delay = 0.25f, duration = 0.75f;
    ActiveCamera(left ? CameraType::Pitcher_ZoomInCam_L : CameraType::Pitcher_ZoomInCam_R);
    if (!zoomInMove || !camera() || isLock || rig.move->duration > 0) return;
    const Vec3 place = camera()->object().WorldPosition();
    camera()->object().SetWorldPosition({left ? 1 : -1, 3, 40});
    rig.move->Set(place, delay, duration);
}

// It keeps this one shot, whatever else is asked of it.
void GameCamera::ActiveSimulationCamera() {
    constexpr auto first = CameraType::SimulationCamera_01;
    chosen.simulation = WithinFamily(chosen.simulation, first, CameraType::SimulationCamera_03);
    isLock = false;
    Choose(simulationKey, chosen.simulation, first, false);
    isLock = true;
}

void GameCamera::NextSimulationCamera() {
    chosen.simulation = After(chosen.simulation);
    ActiveSimulationCamera();
}
}  // namespace Match
