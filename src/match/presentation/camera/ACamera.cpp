#include "match/presentation/camera/ACamera.h"

#include "engine/actors/Actor.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/presentation/camera/CameraTables.h"
#include "match/presentation/camera/GameCamera.h"
#include "presentation/camera/SmoothFov.h"
#include "presentation/camera/SmoothMove.h"
#include "presentation/camera/SmoothNear.h"
#include "presentation/camera/SmoothPositionLook.h"
#include "runtime/base/Clock.h"
#include "runtime/object/SceneObject.h"
#include "runtime/world/Camera.h"

namespace Match {
namespace {
constexpr float presentFov = -1;

Vec3 EyeOf(const GameCamera& camera) { return camera.camera()->object().WorldPosition(); }

void FollowSoftly(GameCamera& camera) { camera.SetSmoothLookAt(camera.goTarget); }

bool IsAboutRun(const GameCamera& camera) {
    return camera.cameraType == CameraType::Contend_home || camera.cameraType == CameraType::Contend_base1;
}

// Who has driven him in is as large wherever he stands. Who comes home grows on his way to the plate: so the picture is
// a steady one, in which there is room for who has scored before him.
void KeepSizeOfRunner(GameCamera& camera) {
    constexpr float shown = 4.6f;  // metres from the picture's bottom to its top
    if (!IsAboutRun(camera) || !camera.followed()) return;
    const Vec3 eye = EyeOf(camera);
    float distance = glm::distance(eye, camera.followed()->WorldPosition());
    if (camera.cameraType != CameraType::Contend_base1) distance = std::min(distance, glm::length(eye));
    camera.camera()->fieldOfView = glm::degrees(2 * std::atan(shown / 2 / distance));
}

// Who has come on may stand anywhere: he is seen as large wherever that is, and beside a runner at his base.
void StandBefore(GameCamera& camera) {
    constexpr float away = 12, eyes = 1.9f;
    constexpr Vec3 beforePlate{0, 0, 6};
    const Vec3 man = Engine::Flat(camera.goTarget->WorldPosition());
    camera.camera()->object().SetWorldPosition(ACamera::AtHeight(man + Engine::Unit(beforePlate - man) * away, eyes));
    camera.SetLookAt(ACamera::AtHeight(man));
}

void SetupTarget(GameCamera& camera) {
    const bool hasComeOn =
        camera.cameraType == CameraType::Change_Defence || camera.cameraType == CameraType::Change_Runner;
    if (hasComeOn && camera.goTarget) StandBefore(camera);
    if (IsAboutRun(camera)) camera.SetLookAt(camera.goTarget);
    FollowSoftly(camera);
    KeepSizeOfRunner(camera);
}

// Opposite the ball, and farther back the deeper that goes. A high fly is seen from the farthest place, whoever waits
// for it: there the ball and he are closest to each other in the picture, and he stands before the wall.
Vec3 PlaceFor(Vec3 landing) {
    using enum HitCameraMovementDataType;
    auto value = HitCameraMovementTBL::GetData;
    const float byDistance =
        Engine::Utility::Ratio(value(Distance_Lerp_Min), value(Distance_Lerp_Max), glm::length(landing));
    const float depth = HitFilm::IsHighFly() ? 1 : byDistance;
    auto byDepth = [&](auto shortest, auto longest) { return Engine::Lerp(value(shortest), value(longest), depth); };
    return {byDepth(Cam_Move_X_Min_Dist, Cam_Move_X_Max_Dist) * (landing.x > 0 ? -1 : 1),
            byDepth(Cam_Move_Y_Min_Dist, Cam_Move_Y_Max_Dist), byDepth(Cam_Move_Z_Min_Dist, Cam_Move_Z_Max_Dist)};
}

constexpr float beyondPlate = 7;  // metres before the camera, where nobody stands in its way
constexpr float late = 0.2f;      // seconds after which we find the ball where it is

// From here it is seen at first where it was in the picture from behind the plate, so nobody has to look for it.
Vec3 FirstLook(const GameCamera& camera) {
    const Vec3 eye = EyeOf(camera), way = camera.film.flight.Place() - eye;
    const float half = std::tan(glm::radians(camera.camera()->fieldOfView / 2));
    const Vec2 aside = glm::degrees(glm::atan(camera.film.seenOffTheBat * half));
    const float up = glm::degrees(std::atan2(way.y, glm::length(Engine::XZ(way))));
    const Quat turn = Engine::Euler({aside.y - up, Engine::Heading(way) - aside.x, 0});
    return eye + Engine::Forward(turn) * glm::length(way);
}

// It swings to its place while the ball flies.
void SwingRoundWithHit(GameCamera& camera) {
    using enum HitCameraMovementDataType;
    constexpr Vec3 behindPlate{0, 1.6f, -4};
    constexpr float halfWay = 0.5f;
    auto value = HitCameraMovementTBL::GetData;
    const auto ball = Engine::Utility::CalcHitBallCam();
    const float depth =
        Engine::Utility::Ratio(value(Distance_Lerp_Min), value(Distance_Lerp_Max), glm::length(ball.target));
    auto byFlight = [&](auto rate, auto least) { return std::max(ball.followTime * value(rate), value(least)); };

    const Vec3 place = PlaceFor(ball.target);
    camera.camera()->object().SetWorldPosition(glm::mix(behindPlate, place, halfWay));
    const Vec3 first = FirstLook(camera);
    camera.rig.move->Set(place, value(Cam_Move_Time_Delay), byFlight(Cam_Move_Time_Rate, Cam_Move_Time_Min));
    camera.rig.nearest->Set(1, beyondPlate, value(Cam_Move_Time_Delay), 0.5f);
    camera.film.Start(Engine::Lerp(value(Cam_Fov_Min_Dist), value(Cam_Fov_Max_Dist), depth));
    camera.rig.view->Set(presentFov, camera.film.frame.closest, value(Cam_Fov_Time_Delay),
                         byFlight(Cam_Fov_Time_Rate, Cam_Fov_Time_Min));
    camera.SetLookAt(first);
    camera.rig.look->Set(first, ball.target, value(Cam_Follow_Time_Delay),
                         byFlight(Cam_Follow_Time_Rate, Cam_Follow_Time_Min));
}

// How far to the side of the batter we see that place behind the plate.
float RoomBesideBatter(Vec3 eye, Vec3 place) {
    const Engine::RunnerAI* batter = Engine::Instance::GetRunner(ePP_BATTER);
    const float atPlate = glm::mix(place.x, eye.x, place.z / (place.z - eye.z));
    return std::abs(atPlate - (batter ? batter->GetPosition().x : 0));
}

// On the side where it comes down, so that he runs toward us; behind the plate where the batter isn't in the way.
Vec3 PlaceForPop() {
    constexpr Vec3 towardFirst{8, 2.4f, 20}, towardThird{-8, 2.4f, 20};
    const Vec3 end = Engine::Plans::Catch().CatchPos();
    const bool isTowardFirst =
        end.z > 0 ? end.x > 0 : RoomBesideBatter(towardFirst, end) > RoomBesideBatter(towardThird, end);
    return isTowardFirst ? towardFirst : towardThird;
}

// It has swung round to the play after a moment, and from then on goes with it, also where it moves itself.
void GoWith(GameCamera& camera, const PlayFrame::Scene& scene) {
    camera.film.frame.Keep(scene, Clock::step);
    SmoothPositionLook& look = *camera.rig.look;
    const Vec3 middle = camera.film.frame.LookAt(scene);
    const bool isSwinging = look.duration > 0 && look.orig != look.target;
    look.target = middle;
    if (!isSwinging) camera.SetLookAt(middle), look.Set(middle, middle, 0, 2 * Clock::step);
    const float view = camera.rig.view->target = camera.film.frame.fieldOfView();
    if (camera.rig.view->duration <= 0) camera.camera()->fieldOfView = view;
}

void TraceHit(GameCamera& camera) { GoWith(camera, camera.film.Look(EyeOf(camera), camera.TargetPos())); }

// From the plate, say, once the ball is down: the play is seen at once as if we had never left it.
bool ComesBackToPlay() {
    const Engine::BallPhysics& hit = Engine::Plans::Ball();
    const bool isDown = Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::HitBall || hit.IsImpacted;
    return isDown && hit.ActionTime > late && !HitFilm::IsHomeRun();
}

void SetupTraceHit(GameCamera& camera) {
    const bool isPop = HitFilm::IsPopToCatcher();
    SwingRoundWithHit(camera);
    if (!isPop && !ComesBackToPlay()) return;
    camera.rig.Stop();
    camera.camera()->object().SetWorldPosition(isPop ? PlaceForPop()
                                                     : PlaceFor(Engine::Utility::CalcHitBallCam().target));
    if (!isPop) camera.camera()->nearPlane = beyondPlate;
    TraceHit(camera);
}

// Between the ball and him who watches it go.
void TraceHomerun(GameCamera& camera) {
    const Engine::Actor* batter = Engine::Instance::GetActor(ePP_BATTER);
    if (!batter || !batter->model || !batter->model->neck) return camera.SetLookAt(camera.goTarget);
    const Vec3 eye = EyeOf(camera);
    const Vec3 toBall = camera.TargetPos() - eye, toBatter = batter->model->neck->WorldPosition() - eye;
    camera.SetLookAt(eye + Engine::Unit(toBall) + Engine::Unit(toBatter));
}

// It keeps the batter between itself and its target.
void RunWithBatter(GameCamera& camera) {
    constexpr float distance = 5, eyes = 1.5f, lag = 0.1f;
    Engine::Actor* batter = Engine::Instance::GetActor(ePP_BATTER);
    if (!batter || !batter->model || !batter->model->neck) return;
    const Vec3 neck = batter->model->neck->WorldPosition();
    camera.rig.move->Set(ACamera::AtHeight(neck + Engine::Unit(neck - camera.TargetPos()) * distance, eyes), 0, lag);
}

void SetupLoosePitch(GameCamera& camera) {
    constexpr float closest = 20, duration = 0.8f;
    constexpr Vec3 plate{0, 1, 1};
    camera.film.Start(closest);
    camera.SetLookAt(plate);
    camera.rig.look->Set(plate, Engine::Utility::CalcWildPitchCam().target, 0, duration);
    camera.rig.view->Set(presentFov, closest, 0, duration);
}

// Until somebody has it, what is seen is where he will get it; and the plate, for whoever comes home.
void TraceLoosePitch(GameCamera& camera) {
    const bool isLoose = Engine::Plans::LooseBall().isRunning();
    const Vec3 play = isLoose ? Engine::Utility::GetPosForCam() : camera.TargetPos();
    GoWith(camera, {EyeOf(camera), ACamera::AtHeight(play), Engine::Instance::BALL_MANAGER().GetBallPos(),
                    Engine::Utility::GetBasePos(MBaseType::BaseH)});
}

// Nobody is put out while he has not thrown it.
bool DoesCatcherKeepBall() {
    const Engine::DPlayer* holder = Engine::Instance::DEFENSE_MANAGER().holder();
    return holder && holder->DefenseRole() == Engine::ePP_C && !Engine::Plans::Throw().isRunning();
}

// Beside the infield, and as close to whoever has the ball as his runner allows; or with the runner, if nobody throws.
// A pop-up behind the plate is a hit.
void TraceSteal(GameCamera& camera) {
    if (camera.cameraType == CameraType::BehindCatch_Catcher) return TraceHit(camera);
    PlayFrame::Scene scene = camera.film.LookAtPlay(EyeOf(camera), camera.TargetPos());
    if (scene.runner && DoesCatcherKeepBall()) {
        scene.play = *scene.runner;
        scene.ball.reset();
        scene.isRunnerHome = true;
    } else {
        scene.fielder = scene.play;
    }
    GoWith(camera, scene);
}

void SetupSteal(GameCamera& camera) {
    if (camera.cameraType == CameraType::BehindCatch_Catcher) return SetupTraceHit(camera);
    constexpr float closest = 20;
    camera.film.Start(closest);
    if (camera.goTarget) TraceSteal(camera);
}
}  // namespace

const ACamera* ACamera::Of(CameraActionType action) {
    static constexpr ACamera kinds[] = {
        {SetupTarget, KeepSizeOfRunner},    {SetupTraceHit, TraceHit},          {TraceHomerun, TraceHomerun},
        {FollowSoftly, RunWithBatter},      {SetupLoosePitch, TraceLoosePitch}, {SetupSteal, TraceSteal},
        {SetupLoosePitch, TraceLoosePitch},
    };
    const size_t index = +action - +CameraActionType::TraceTarget;
    return index < std::size(kinds) ? &kinds[index] : nullptr;
}
}  // namespace Match
