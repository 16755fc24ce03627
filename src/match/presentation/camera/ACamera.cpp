#include "match/presentation/camera/ACamera.h"

#include "engine/actors/Actor.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/ball/HomeRunEnd.h"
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

Vec3 AtHeight(Vec3 point, float height) { return {point.x, height, point.z}; }
Vec3 Belt(Vec3 place) { return AtHeight(place, ACamera::defaultTargetY); }
Vec3 NotBelowBelt(Vec3 point) { return AtHeight(point, std::max(point.y, ACamera::defaultTargetY)); }

void FollowSoftly(GameCamera& camera) { camera.SetSmoothLookAt(camera.goTarget); }

bool IsAboutRun(const GameCamera& camera) {
    return camera.cameraType == CameraType::Contend_home || camera.cameraType == CameraType::Contend_base1;
}

// Who has driven him in is as large wherever he stands. Who comes home grows on his way to the plate: so the picture is
// a steady one, in which there is room for who has scored before him.
void KeepSizeOfRunner(GameCamera& camera) {
    constexpr float shown = 4.6f;  // metres from the picture's bottom to its top
    if (!IsAboutRun(camera) || !camera.followed()) return;
    const Vec3 eye = camera.camera()->object().WorldPosition();
    float distance = glm::distance(eye, camera.followed()->WorldPosition());
    if (camera.cameraType != CameraType::Contend_base1) distance = std::min(distance, glm::length(eye));
    camera.camera()->fieldOfView = glm::degrees(2 * std::atan(shown / 2 / distance));
}

// Who has come on may stand anywhere: he is seen as large wherever that is, and beside a runner at his base.
void StandBefore(GameCamera& camera) {
    constexpr float away = 12, eyes = 1.9f;
    constexpr Vec3 beforePlate{0, 0, 6};
    const Vec3 man = Engine::Flat(camera.goTarget->WorldPosition());
    camera.camera()->object().SetWorldPosition(AtHeight(man + Engine::Unit(beforePlate - man) * away, eyes));
    camera.SetLookAt(Belt(man));
}

void SetupTarget(GameCamera& camera) {
    const bool hasComeOn =
        camera.cameraType == CameraType::Change_Defence || camera.cameraType == CameraType::Change_Runner;
    if (hasComeOn && camera.goTarget) StandBefore(camera);
    if (IsAboutRun(camera)) camera.SetLookAt(camera.goTarget);
    FollowSoftly(camera);
    KeepSizeOfRunner(camera);
}

Vec3 TopOf(const Engine::BallBounceItem& arc) { return Engine::Plans::Ball().GetPosition(arc.Max_Height_Time); }

bool IsHighFly() {
    constexpr float high = 12;  // metres
    const Engine::BallBounceItem* arc = Engine::Plans::FirstArc();
    return arc && TopOf(*arc).y > high;
}

// Opposite the ball, and farther back the deeper that goes. A high fly is seen from the farthest place, whoever waits
// for it: there the ball and he are closest to each other in the picture, and he stands before the wall.
Vec3 PlaceFor(Vec3 landing) {
    using enum HitCameraMovementDataType;
    auto value = HitCameraMovementTBL::GetData;
    const float depth =
        IsHighFly() ? 1
                    : Engine::Utility::Ratio(value(Distance_Lerp_Min), value(Distance_Lerp_Max), glm::length(landing));
    auto byDepth = [&](auto shortest, auto longest) { return Engine::Lerp(value(shortest), value(longest), depth); };
    return {byDepth(Cam_Move_X_Min_Dist, Cam_Move_X_Max_Dist) * (landing.x > 0 ? -1 : 1),
            byDepth(Cam_Move_Y_Min_Dist, Cam_Move_Y_Max_Dist), byDepth(Cam_Move_Z_Min_Dist, Cam_Move_Z_Max_Dist)};
}

bool IsHomeRun() { return Engine::Instance::INFO_CONTAINER().hitResult == HitResult::Homerun; }

constexpr float beyondPlate = 7;  // metres before the camera, where nobody stands in its way
constexpr float late = 0.2f;      // seconds after which we find the ball where it is

// From here it is seen at first where it was in the picture from behind the plate, so nobody has to look for it.
Vec3 FirstLook(const GameCamera& camera) {
    const Vec3 eye = camera.camera()->object().WorldPosition(), way = camera.flight.Place() - eye;
    const float half = std::tan(glm::radians(camera.camera()->fieldOfView / 2));
    const Vec2 aside = glm::degrees(glm::atan(camera.seenOffTheBat * half));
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
    camera.camMove->Set(place, value(Cam_Move_Time_Delay), byFlight(Cam_Move_Time_Rate, Cam_Move_Time_Min));
    camera.camSmoothNear->Set(1, beyondPlate, value(Cam_Move_Time_Delay), 0.5f);
    camera.playFrame.Start(Engine::Lerp(value(Cam_Fov_Min_Dist), value(Cam_Fov_Max_Dist), depth));
    camera.lastLeader = ePP_BATTER, camera.isAboutSlide = false, camera.lastSlide.reset();
    camera.camSmoothFov->Set(presentFov, camera.playFrame.closest, value(Cam_Fov_Time_Delay),
                             byFlight(Cam_Fov_Time_Rate, Cam_Fov_Time_Min));
    camera.SetLookAt(first);
    camera.camPosLook->Set(first, ball.target, value(Cam_Follow_Time_Delay),
                           byFlight(Cam_Follow_Time_Rate, Cam_Follow_Time_Min));
}

constexpr float soon = 0.4f, beforeCatch = 0.6f;  // seconds

float SecondsToCatch() { return Engine::Plans::Catch().Time() - Engine::Instance::DEFENSE_MANAGER().CurTime; }

// A fly that is caught comes no further than to the glove.
Vec3 BallSoon(const Engine::BallPhysics& ball, float time) {
    const auto& plan = Engine::Plans::Catch();
    const bool isCaught = plan.isRunning() && plan.IsFly();
    const float ahead = isCaught ? std::min(beforeCatch, std::max(SecondsToCatch(), 0.0f)) : soon;
    return ball.GetPosition(std::min(time + ahead, std::max(time, ball.GetImpactTime(0))));
}

// Who waits for a high fly is seen with it, and who gets a liner shortly before he has it.
const Engine::DPlayer* WhoWaits() {
    constexpr float close = 0.9f;  // seconds
    const auto& plan = Engine::Plans::Catch();
    if (!plan.isRunning() || Engine::Plans::Ball().IsImpacted) return nullptr;
    return IsHighFly() || (plan.IsFly() && SecondsToCatch() < close) ? plan.CatchPlayer() : nullptr;
}

// Who gets to a hit in the outfield, until he throws.
const Engine::DPlayer* WhoFieldsHit() {
    const auto& plan = Engine::Plans::Catch();
    if (plan.IsFly() || Engine::Plans::IsFieldedInInfield()) return nullptr;
    const bool hasIt = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::CatchBall &&
                       Engine::Instance::DEFENSE_MANAGER().holder() == plan.CatchPlayer();
    return hasIt || plan.isRunning() ? plan.CatchPlayer() : nullptr;
}

// Nobody is put out by a throw to the relay man, nor while he keeps the ball.
bool IsBallRelayed() {
    const Engine::BallType type = Engine::Instance::BALL_MANAGER().ballType;
    const bool isInPlay = type == Engine::BallType::ThrowBall || type == Engine::BallType::CatchBall;
    const auto& plan = Engine::Plans::Throw();
    return isInPlay && !plan.isRunning() && plan.Info.TargetBase == MBaseType::Relay;
}

bool IsInningOver() {
    constexpr int outsOfAnInning = 3;
    return Instance::gameInfo().outCount() >= outsOfAnInning;
}

// Another man was put out for him. Once the play is over, the ruling is about the hitter.
bool IsAboutChoice() { return Engine::Utility::IsEnableTurnEnd(true) && ActState::IsFieldersChoice(); }

// Once nobody runs any more: who was the last to get to his base, or the hitter if that one has scored. After a third
// out nobody is.
const Engine::RunnerAI* WhoHasArrived(const GameCamera& camera) {
    const Engine::RunnerAI *batter = Engine::Instance::GetRunner(ePP_BATTER),
                           *runner = Engine::Instance::GetRunner(camera.lastLeader);
    if (IsAboutChoice()) return batter;
    const bool isBatterSafe = batter && batter->isAlive();
    if (camera.isAboutSlide && runner && runner->isAlive()) return runner;
    if (!isBatterSafe || IsInningOver() || !Engine::Utility::IsEnableTurnEnd(true)) return nullptr;
    const bool isHit = Instance::gameInfo().isHit();
    if (runner && runner->isAlive() && (isHit || runner != batter)) return runner;
    return isHit ? batter : nullptr;
}

// He doesn't slide into one that he means to round, nor before somebody has the ball.
std::optional<Vec3> BaseCloseTo(const Engine::RunnerAI& runner) {
    constexpr float close = 12;  // metres
    const bool isLoose = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
    if (isLoose || runner.targetBase < runner.reserveBase) return std::nullopt;
    const Vec3 base = Engine::Utility::GetBasePos(runner.targetBase);
    return Engine::FlatDistance(runner.GetPosition(), base) < close ? std::optional(Belt(base)) : std::nullopt;
}

// The fly that he has waited for is still in his glove.
bool HasCaughtFly() {
    const auto& plan = Engine::Plans::Catch();
    return Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::CatchBall && plan.IsFly() &&
           Engine::Instance::DEFENSE_MANAGER().holder() == plan.CatchPlayer();
}

bool IsCatchFresh() {
    constexpr float moment = 0.7f;  // seconds
    const float since = Engine::Instance::DEFENSE_MANAGER().CurTime - Engine::Plans::Catch().Time();
    return since < moment * Clock::TimeScale();
}

// Where the last one has slid, for as long as the ball stays there: he may be out.
bool IsBallAtSlide(const GameCamera& camera, Vec3 ball) {
    constexpr float near = 4;  // metres
    return camera.lastSlide && Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::CatchBall &&
           Engine::FlatDistance(ball, *camera.lastSlide) < near;
}

// Who may be out at the base to which the ball is thrown, or is about to be once the last slide has been seen.
const Engine::RunnerAI* WhoIsPlayedOn(const GameCamera& camera, Vec3 ball) {
    const auto& plan = Engine::Plans::Throw();
    const bool isAboutToBe = plan.isRunning() && !IsBallAtSlide(camera, ball);
    if (Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall && !isAboutToBe) return nullptr;
    const Engine::RunnerAI* runner = Engine::AIFunc::GetBaseAheadRunner(plan.Info.TargetBase);
    return runner && runner->isAlive() && runner->isRunning() ? runner : nullptr;
}

// Who comes home without a throw has a picture of his own.
const Engine::RunnerAI* WhoRuns(const GameCamera& camera, Vec3 ball) {
    if (IsInningOver()) return nullptr;
    if (const Engine::RunnerAI* runner = WhoIsPlayedOn(camera, ball)) return runner;
    const Engine::RunnerAI* leader = Engine::Instance::OFFENSE_MANAGER().leadRunner();
    return leader && leader->runState() != Engine::RunDirection::RunToH ? leader : nullptr;
}

// At last it is about who gets to his base.
void AddRunner(GameCamera& camera, PlayFrame::Scene& scene) {
    const bool isRelayed = IsBallRelayed();
    camera.isAboutSlide &= isRelayed;
    if (const Engine::RunnerAI* leader = WhoRuns(camera, *scene.ball)) {
        scene.runner = Belt(leader->GetPosition());
        scene.base = BaseCloseTo(*leader);
        camera.lastLeader = leader->playerRole();
        camera.lastSlide = scene.base;
        camera.isAboutSlide = isRelayed && (camera.isAboutSlide || scene.base);
        scene.isRunnerHome = camera.isAboutSlide;
    } else if (!IsAboutChoice() && IsBallAtSlide(camera, *scene.ball)) {
        scene.runner = scene.base = camera.lastSlide;
        scene.isRunnerHome = true;
    } else if (const Engine::RunnerAI* arrived = WhoHasArrived(camera)) {
        scene.runner = Belt(arrived->GetPosition());
        scene.isRunnerHome = true;
    }
    if (scene.isRunnerHome) scene.ball.reset();
}

// The ball, and those who sit where it comes down or over whom it leaves the park.
PlayFrame::Scene HomeRunInView(const GameCamera& camera) {
    const Engine::BallPhysics& ball = Engine::Plans::Ball();
    const float whenDown = HomeRunEnd::Now().time, time = camera.flight.Time();
    const Vec3 eye = camera.camera()->object().WorldPosition(), watched = HomeRunEnd::Now().watched;
    PlayFrame::Scene scene{eye, watched, {}, {}};
    scene.fielder = watched;
    scene.isAmongMany = true;
    if (time >= whenDown) return scene;
    scene.ball = ball.GetPosition(time);
    scene.ballSoon = ball.GetPosition(std::min(time + soon, whenDown));
    return scene;
}

bool IsPopToCatcher() {
    const auto& plan = Engine::Plans::Catch();
    return plan.isRunning() && plan.IsFly() && plan.CatchPlayerRole() == ePP_C && !Engine::Plans::Ball().IsImpacted;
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

// There is nothing but sky around a pop-up: we watch the catcher go for it until it falls into the picture.
PlayFrame::Scene PopInView(const GameCamera& camera) {
    constexpr float top = 3.8f;  // metres
    const auto& plan = Engine::Plans::Catch();
    PlayFrame::Scene scene;
    scene.eye = camera.camera()->object().WorldPosition();
    scene.fielder = plan.CatchPlayer()->FootStepPos();
    scene.play = Belt(*scene.fielder);
    scene.ballSoon = AtHeight(*scene.fielder, std::min(BallSoon(Engine::Plans::Ball(), camera.flight.Time()).y, top));
    scene.isCatch = true;
    return scene;
}

// What is seen is where the ball will be played, and from the catch on whoever has it.
PlayFrame::Scene PlayInView(GameCamera& camera) {
    const auto& ball = Engine::Instance::BALL_MANAGER();
    const bool isBatted = ball.ballType == Engine::BallType::HitBall;
    const bool leavesPark = Engine::Instance::INFO_CONTAINER().hitResult == HitResult::GroundDouble;
    const Vec3 play = leavesPark ? Engine::Plans::Ball().GetImpactPosition(0)
                      : isBatted ? Engine::Utility::GetPosForCam()
                                 : camera.TargetPos();
    PlayFrame::Scene scene;
    scene.eye = camera.camera()->object().WorldPosition();
    scene.play = isBatted ? NotBelowBelt(play) : AtHeight(play, ACamera::defaultTargetY);
    scene.ball = camera.flight.Place();
    if (isBatted && ball.ballPhysics.IsActive && !ball.ballPhysics.IsImpacted)
        scene.ballSoon = BallSoon(ball.ballPhysics, camera.flight.Time());
    if (const Engine::DPlayer* fielder = isBatted && !leavesPark ? WhoWaits() : nullptr)
        scene.fielder = fielder->FootStepPos(), scene.isCatch = Engine::Plans::Catch().IsFly();
    scene.isThrown = ball.ballType == Engine::BallType::ThrowBall;
    const bool isInTheAir = isBatted && !ball.ballPhysics.IsImpacted;
    if (leavesPark || isInTheAir) return scene;  // runners have a picture of their own until then
    const bool isAboutCatch = HasCaughtFly();
    if (!isAboutCatch || !IsCatchFresh()) AddRunner(camera, scene);  // in that moment he has a picture of his own
    if (const Engine::DPlayer* fielder = scene.base || scene.isRunnerHome ? nullptr : WhoFieldsHit())
        scene.fielder = fielder->FootStepPos(), scene.runner.reset();
    const bool isHeld = ball.ballType == Engine::BallType::CatchBall;
    if (!scene.runner && isHeld && Engine::Plans::Catch().IsFly()) scene.fielder = play, scene.isCatch = isAboutCatch;
    return scene;
}

// It has swung round to the play after a moment, and from then on goes with it, also where it moves itself.
void GoWith(GameCamera& camera, const PlayFrame::Scene& scene) {
    camera.playFrame.Keep(scene, Clock::step);
    SmoothPositionLook& look = *camera.camPosLook;
    const Vec3 middle = camera.playFrame.LookAt(scene);
    const bool isSwinging = look.duration > 0 && look.orig != look.target;
    look.target = middle;
    if (!isSwinging) camera.SetLookAt(middle), look.Set(middle, middle, 0, 2 * Clock::step);
    const float view = camera.camSmoothFov->target = camera.playFrame.fieldOfView();
    if (camera.camSmoothFov->duration <= 0) camera.camera()->fieldOfView = view;
}

void TraceHit(GameCamera& camera) {
    GoWith(camera, IsHomeRun() ? HomeRunInView(camera) : IsPopToCatcher() ? PopInView(camera) : PlayInView(camera));
}

// From the plate, say, once the ball is down: the play is seen at once as if we had never left it.
bool ComesBackToPlay() {
    const Engine::BallPhysics& hit = Engine::Plans::Ball();
    const bool isDown = Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::HitBall || hit.IsImpacted;
    return isDown && hit.ActionTime > late && !IsHomeRun();
}

void SetupTraceHit(GameCamera& camera) {
    const bool isPop = IsPopToCatcher();
    SwingRoundWithHit(camera);
    if (!isPop && !ComesBackToPlay()) return;
    camera.camMove->Stop(), camera.camPosLook->Stop(), camera.camSmoothFov->Stop(), camera.camSmoothNear->Stop();
    camera.camera()->object().SetWorldPosition(isPop ? PlaceForPop()
                                                     : PlaceFor(Engine::Utility::CalcHitBallCam().target));
    if (!isPop) camera.camera()->nearPlane = beyondPlate;
    TraceHit(camera);
}

// Between the ball and him who watches it go.
void TraceHomerun(GameCamera& camera) {
    const Engine::Actor* batter = Engine::Instance::GetActor(ePP_BATTER);
    if (!batter || !batter->model || !batter->model->neck) return camera.SetLookAt(camera.goTarget);
    const Vec3 eye = camera.camera()->object().WorldPosition();
    const Vec3 toBall = camera.TargetPos() - eye, toBatter = batter->model->neck->WorldPosition() - eye;
    camera.SetLookAt(eye + Engine::Unit(toBall) + Engine::Unit(toBatter));
}

// It keeps the batter between itself and its target.
void RunWithBatter(GameCamera& camera) {
    constexpr float distance = 5, eyes = 1.5f, lag = 0.1f;
    Engine::Actor* batter = Engine::Instance::GetActor(ePP_BATTER);
    if (!batter || !batter->model || !batter->model->neck) return;
    const Vec3 neck = batter->model->neck->WorldPosition();
    camera.camMove->Set(AtHeight(neck + Engine::Unit(neck - camera.TargetPos()) * distance, eyes), 0, lag);
}

void SetupLoosePitch(GameCamera& camera) {
    constexpr float closest = 20, duration = 0.8f;
    constexpr Vec3 plate{0, 1, 1};
    camera.playFrame.Start(closest);
    camera.SetLookAt(plate);
    camera.camPosLook->Set(plate, Engine::Utility::CalcWildPitchCam().target, 0, duration);
    camera.camSmoothFov->Set(presentFov, closest, 0, duration);
}

// Until somebody has it, what is seen is where he will get it; and the plate, for whoever comes home.
void TraceLoosePitch(GameCamera& camera) {
    const bool isLoose = Engine::Plans::LooseBall().isRunning();
    const Vec3 play = isLoose ? Engine::Utility::GetPosForCam() : camera.TargetPos();
    GoWith(camera, {camera.camera()->object().WorldPosition(), AtHeight(play, ACamera::defaultTargetY),
                    Engine::Instance::BALL_MANAGER().GetBallPos(), Engine::Utility::GetBasePos(MBaseType::BaseH)});
}

// Beside the infield, and as close to whoever has the ball as his runner allows. A pop-up behind the plate is a hit.
void TraceSteal(GameCamera& camera) {
    if (camera.cameraType == CameraType::BehindCatch_Catcher) return TraceHit(camera);
    PlayFrame::Scene scene = PlayInView(camera);
    scene.fielder = scene.play;
    GoWith(camera, scene);
}

void SetupSteal(GameCamera& camera) {
    if (camera.cameraType == CameraType::BehindCatch_Catcher) return SetupTraceHit(camera);
    constexpr float closest = 20;
    camera.playFrame.Start(closest);
    camera.lastLeader = ePP_BATTER, camera.isAboutSlide = false, camera.lastSlide.reset();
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
