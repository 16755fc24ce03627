#include "match/presentation/camera/HitFilm.h"

#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/ball/HomeRunEnd.h"
#include "match/presentation/camera/ACamera.h"
#include "runtime/base/Clock.h"

namespace Match {
namespace {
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
    return HitFilm::IsHighFly() || (plan.IsFly() && SecondsToCatch() < close) ? plan.CatchPlayer() : nullptr;
}

// Whoever got to the ball still has it.
bool IsHitHeld() {
    return Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::CatchBall &&
           Engine::Instance::DEFENSE_MANAGER().holder() == Engine::Plans::Catch().CatchPlayer();
}

// Who gets to a hit in the outfield, until he throws.
const Engine::DPlayer* WhoFieldsHit() {
    const auto& plan = Engine::Plans::Catch();
    if (plan.IsFly() || Engine::Plans::IsFieldedInInfield()) return nullptr;
    return IsHitHeld() || plan.isRunning() ? plan.CatchPlayer() : nullptr;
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

// He doesn't slide into one that he means to round, nor before somebody has the ball.
std::optional<Vec3> BaseCloseTo(const Engine::RunnerAI& runner) {
    constexpr float close = 12;  // metres
    const bool isLoose = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
    if (isLoose || runner.targetBase < runner.reserveBase) return std::nullopt;
    const Vec3 base = Engine::Utility::GetBasePos(runner.targetBase);
    return Engine::FlatDistance(runner.GetPosition(), base) < close ? std::optional(ACamera::AtHeight(base))
                                                                    : std::nullopt;
}

// The fly that he has waited for is still in his glove.
bool HasCaughtFly() { return Engine::Plans::Catch().IsFly() && IsHitHeld(); }

bool IsCatchFresh(float moment = 0.7f) {  // seconds
    const float since = Engine::Instance::DEFENSE_MANAGER().CurTime - Engine::Plans::Catch().Time();
    return since < moment * Clock::TimeScale();
}

// Who dives is the play, whatever he dives for: from shortly before that until he has thrown.
bool IsAboutDive() {
    constexpr float close = 0.7f, getsUpAndThrows = 2;  // seconds
    const auto& plan = Engine::Plans::Catch();
    if (!plan.IsDivingCatchMotion()) return false;
    return plan.isRunning() ? SecondsToCatch() < close : IsHitHeld() && IsCatchFresh(getsUpAndThrows);
}
}  // namespace

void HitFilm::Start(float closestView) {
    frame.Start(closestView);
    lastLeader = ePP_BATTER;
    isAboutSlide = false;
    lastSlide.reset();
}

PlayFrame::Scene HitFilm::Look(Vec3 eye, Vec3 target) {
    if (IsHomeRun()) return LookAtHomeRun(eye);
    return IsPopToCatcher() ? LookAtPop(eye) : LookAtPlay(eye, target);
}

bool HitFilm::IsHomeRun() { return Engine::Instance::INFO_CONTAINER().hitResult == HitResult::Homerun; }

bool HitFilm::IsHighFly() {
    constexpr float high = 12;  // metres
    const Engine::BallBounceItem* arc = Engine::Plans::FirstArc();
    return arc && Engine::Plans::Ball().GetPosition(arc->Max_Height_Time).y > high;
}

bool HitFilm::IsPopToCatcher() {
    const auto& plan = Engine::Plans::Catch();
    return plan.isRunning() && plan.IsFly() && plan.CatchPlayerRole() == ePP_C && !Engine::Plans::Ball().IsImpacted;
}

// Once nobody runs any more: who was the last to get to his base, or the hitter if that one has scored. After a third
// out nobody is.
const Engine::RunnerAI* HitFilm::WhoHasArrived() const {
    const Engine::RunnerAI *batter = Engine::Instance::GetRunner(ePP_BATTER),
                           *runner = Engine::Instance::GetRunner(lastLeader);
    if (IsAboutChoice()) return batter;
    const bool isBatterSafe = batter && batter->isAlive();
    if (isAboutSlide && runner && runner->isAlive()) return runner;
    if (!isBatterSafe || IsInningOver() || !Engine::Utility::IsEnableTurnEnd(true)) return nullptr;
    const bool isHit = Instance::gameInfo().isHit();
    if (runner && runner->isAlive() && (isHit || runner != batter)) return runner;
    return isHit ? batter : nullptr;
}

// Where the last one has slid, for as long as the ball stays there: he may be out.
bool HitFilm::IsBallAtSlide(Vec3 ball) const {
    constexpr float near = 4;  // metres
    return lastSlide && Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::CatchBall &&
           Engine::FlatDistance(ball, *lastSlide) < near;
}

// Who may be out at the base to which the ball is thrown, or is about to be once the last slide has been seen.
const Engine::RunnerAI* HitFilm::WhoIsPlayedOn(Vec3 ball) const {
    const auto& plan = Engine::Plans::Throw();
    const bool isAboutToBe = plan.isRunning() && !IsBallAtSlide(ball);
    if (Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall && !isAboutToBe) return nullptr;
    const Engine::RunnerAI* runner = Engine::AIFunc::GetBaseAheadRunner(plan.Info.TargetBase);
    return runner && runner->isAlive() && runner->isRunning() ? runner : nullptr;
}

// Who comes home without a throw has a picture of his own.
const Engine::RunnerAI* HitFilm::WhoRuns(Vec3 ball) const {
    if (IsInningOver()) return nullptr;
    if (const Engine::RunnerAI* runner = WhoIsPlayedOn(ball)) return runner;
    const Engine::RunnerAI* leader = Engine::Instance::OFFENSE_MANAGER().leadRunner();
    return leader && leader->runState() != Engine::RunDirection::RunToH ? leader : nullptr;
}

// At last it is about who gets to his base.
void HitFilm::AddRunner(PlayFrame::Scene& scene) {
    const bool isRelayed = IsBallRelayed();
    isAboutSlide &= isRelayed;
    if (const Engine::RunnerAI* leader = WhoRuns(*scene.ball)) {
        scene.runner = ACamera::AtHeight(leader->GetPosition());
        scene.base = BaseCloseTo(*leader);
        lastLeader = leader->playerRole();
        lastSlide = scene.base;
        isAboutSlide = isRelayed && (isAboutSlide || scene.base);
        scene.isRunnerHome = isAboutSlide;
    } else if (!IsAboutChoice() && IsBallAtSlide(*scene.ball)) {
        scene.runner = scene.base = lastSlide;
        scene.isRunnerHome = true;
    } else if (const Engine::RunnerAI* arrived = WhoHasArrived()) {
        scene.runner = ACamera::AtHeight(arrived->GetPosition());
        scene.isRunnerHome = true;
    }
    if (scene.isRunnerHome) scene.ball.reset();
}

// The ball, and those who sit where it comes down or over whom it leaves the park, or the screen that celebrates it.
PlayFrame::Scene HitFilm::LookAtHomeRun(Vec3 eye) const {
    const Engine::BallPhysics& ball = Engine::Plans::Ball();
    const float whenDown = HomeRunEnd::Now().time, time = flight.Time();
    const Vec3 watched = HomeRunEnd::Now().watched;
    PlayFrame::Scene scene{eye, watched, {}, {}};
    scene.fielder = watched;
    scene.isAmongMany = true;
    scene.isAtScreen = HomeRunEnd::Now().isAtScreen;
    if (time >= whenDown) return scene;
    scene.ball = ball.GetPosition(time);
    scene.ballSoon = ball.GetPosition(std::min(time + soon, whenDown));
    return scene;
}

// There is nothing but sky around a pop-up: we watch the catcher go for it until it falls into the picture.
PlayFrame::Scene HitFilm::LookAtPop(Vec3 eye) const {
    constexpr float top = 3.8f;  // metres
    const auto& plan = Engine::Plans::Catch();
    PlayFrame::Scene scene;
    scene.eye = eye;
    scene.fielder = plan.CatchPlayer()->FootStepPos();
    scene.play = ACamera::AtHeight(*scene.fielder);
    scene.ballSoon = ACamera::AtHeight(*scene.fielder, std::min(BallSoon(Engine::Plans::Ball(), flight.Time()).y, top));
    scene.isCatch = true;
    return scene;
}

// What is seen is where the ball will be played, and from the catch on whoever has it.
PlayFrame::Scene HitFilm::LookAtPlay(Vec3 eye, Vec3 target) {
    const auto& ball = Engine::Instance::BALL_MANAGER();
    const bool isBatted = ball.ballType == Engine::BallType::HitBall;
    const bool leavesPark = Engine::Instance::INFO_CONTAINER().hitResult == HitResult::GroundDouble;
    const Vec3 play = leavesPark ? Engine::Plans::Ball().GetImpactPosition(0)
                      : isBatted ? Engine::Utility::GetPosForCam()
                                 : target;
    PlayFrame::Scene scene;
    scene.eye = eye;
    scene.play =
        isBatted ? ACamera::AtHeight(play, std::max(play.y, ACamera::defaultTargetY)) : ACamera::AtHeight(play);
    scene.ball = flight.Place();
    if (isBatted && ball.ballPhysics.IsActive && !ball.ballPhysics.IsImpacted)
        scene.ballSoon = BallSoon(ball.ballPhysics, flight.Time());
    if (const Engine::DPlayer* fielder = isBatted && !leavesPark ? WhoWaits() : nullptr) {
        scene.fielder = fielder->FootStepPos();
        scene.isCatch = Engine::Plans::Catch().IsFly();
    }
    if (!leavesPark && IsAboutDive()) {
        scene.fielder = Engine::Plans::Catch().CatchPlayer()->FootStepPos();
        scene.isCatch = true;
        return scene;
    }
    scene.isThrown = ball.ballType == Engine::BallType::ThrowBall;
    const bool isInTheAir = isBatted && !ball.ballPhysics.IsImpacted;
    if (leavesPark || isInTheAir) return scene;  // runners have a picture of their own until then
    const bool isAboutCatch = HasCaughtFly();
    if (!isAboutCatch || !IsCatchFresh()) AddRunner(scene);  // in that moment he has a picture of his own
    if (const Engine::DPlayer* fielder = scene.base || scene.isRunnerHome ? nullptr : WhoFieldsHit()) {
        scene.fielder = fielder->FootStepPos();
        scene.runner.reset();
    }
    const bool isHeld = ball.ballType == Engine::BallType::CatchBall;
    if (!scene.runner && isHeld && Engine::Plans::Catch().IsFly()) {
        scene.fielder = play;
        scene.isCatch = isAboutCatch;
    }
    return scene;
}
}  // namespace Match
