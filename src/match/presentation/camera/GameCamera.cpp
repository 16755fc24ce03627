#include "match/presentation/camera/GameCamera.h"

#include "runtime/base/Clock.h"

namespace Match {
namespace {
constexpr float shakeSeconds = 0.3f;

CameraType NextInFamily(CameraType type, CameraType first, CameraType last) {
    return type >= first && type < last ? CameraType(+type + 1) : first;
}
}  // namespace

void GameCamera::Initialize() {
    isLock = false;
    cameraType = CameraType::None;
    curCamTime = shakeTime = 0;
    curViewCamera = CameraType::AutoPlayCamera_01;
    curBatterCamera = CameraType::Batter_View_02;
    curPitcherCamera = CameraType::Pitcher_View_01;
    curSimulationCamera = CameraType::SimulationCamera_01;
}

void GameCamera::Destroy() { goTarget = {}; }

void GameCamera::FixedUpdate() {
    curCamTime += Clock::step;
    shakeTime = std::max(shakeTime - Clock::step, 0.0f);
}

void GameCamera::ActiveCamera(CameraType type, bool mirror, Ref<SceneObject> target) {
    if (isLock || type == cameraType) return;
    cameraType = type;
    curCamTime = shakeTime = 0;
    SetTarget(target);
}

void GameCamera::Shake() { shakeTime = shakeSeconds; }

void GameCamera::ActiveViewCamera() { ActiveCamera(curViewCamera); }

void GameCamera::NextViewCamera() {
    curViewCamera = NextInFamily(curViewCamera, CameraType::AutoPlayCamera_01, CameraType::AutoPlayCamera_End);
    ActiveViewCamera();
}

void GameCamera::ActiveBatterCamera(bool mirror) { ActiveCamera(curBatterCamera, mirror); }

void GameCamera::NextBatterCamera(bool mirror) {
    curBatterCamera = NextInFamily(curBatterCamera, CameraType::Batter_View_01, CameraType::Batter_View_04);
    ActiveBatterCamera(mirror);
}

void GameCamera::ActivePitcherCamera(bool mirror, bool batterFirstBall, GameStateType state) {
    ActiveCamera(curPitcherCamera, mirror);
}

void GameCamera::NextPitcherCamera(bool mirror) {
    curPitcherCamera = NextInFamily(curPitcherCamera, CameraType::Pitcher_View_01, CameraType::Pitcher_View_04);
    ActiveCamera(curPitcherCamera, mirror);
}

void GameCamera::ActiveSimuationCamera() {
    isLock = false;
    ActiveCamera(curSimulationCamera);
    isLock = true;
}

void GameCamera::NextSimulationCamera() {
    curSimulationCamera =
        NextInFamily(curSimulationCamera, CameraType::SimulationCamera_01, CameraType::SimulationCamera_03);
    ActiveSimuationCamera();
}
}  // namespace Match
