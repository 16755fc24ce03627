/*
 * Shows, places and launches the one ball. Changes of state go through SetBallType, which picks
 * the look and the parent and, for a caught ball, wipes the flight. A pitch follows splineBall,
 * moved on by UpdateBallLocation. Hits and throws pass through Aim, which clears and refills
 * ballPhysics, and then Launch, which has the whole flight computed at once. The scene object is
 * shared with ballPhysics, which moves it during a flight, and the code also runs when no such
 * object was created.
 */
#include "engine/ball/BallManager.h"

#include "engine/core/CallBackManager.h"
#include "engine/core/Instance.h"
#include "engine/tables/BallDataTBL.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"

namespace Tavo::Mechanism {
namespace {
struct BallLook {
    bool trail, shadow, marker, spin;
    float scale;  // a ball far away needs some help
};

BallLook LookOf(BallType type) {
    switch (type) {
        case BallType::PitchBall: return {false, true, false, true, 1.2f};
        case BallType::ThrowBall:
        case BallType::LoseBall: return {true, true, false, true, 1.3f};
        case BallType::HitBall: return {true, true, true, true, 1.3f};
        case BallType::CatchBall: return {false, false, false, false, 0.8f};
        case BallType::DirectionThrowBall: return {false, true, false, true, 1};
        default: return {false, false, false, false, 1};
    }
}

float StandardPitchingDistance() { return DefaultCommonTBL::GetData(DefaultCommonData::Pitching_Distance); }
}  // namespace

BallManager::~BallManager() { DestroyObject(ballObject); }

void BallManager::Initialize() {
    ballPhysics.Initialize();
    throwDistance = StandardPitchingDistance();
}

// Remembers the parent that the ball is created under, because SetParent hangs it back there when
// nobody holds it. The physics gets the same object, so a flight moves the trail, shadow and
// marker along with it.
void BallManager::CreateBall() {
    ballPhysics.ballObject = ballObject = &Stage::Create("BaseBall");
    ballParent = ballObject->parent();
    ballTrail = &Stage::Create("Eff_Trail_1", ballObject.get());
    ballShadow = &Stage::Create("SHProjector", ballObject.get());
    ballIndicator = &Stage::Create("BallPos", ballObject.get());
    SetBallType(BallType::None);
}

void BallManager::SetBallType(BallType type, SceneObject* parent) {
    ballType = type;
    catchPlayerTransform = {};
    // Clearing the physics ends its flight, so the next step can't pull the ball out of the glove.
    if (type == BallType::CatchBall) ballPhysics.Initialize();
    // The type is already recorded here, so a game without a scene object still knows the ball's
    // state.
    if (!ballObject) return;
    SetParent(parent);
    BallLook look = LookOf(type);
    ballObject->SetScale(Vec3(look.scale));
    ballObject->SetActive(type != BallType::None);
    ballTrail->SetActive(look.trail);
    ballShadow->SetActive(look.shadow);
    ballIndicator->SetActive(look.marker);
    isSpinning = look.spin;
}

void BallManager::SetParent(SceneObject* holder) {
    // Read before the parent changes, so that a released ball stays where it was in the world. A
    // held one goes to its holder's origin instead.
    Vec3 position = GetBallPos();
    SceneObject* parent = holder ? holder : ballParent.get();
    if (parent != ballObject->parent()) ballObject->SetParent(parent);
    ballObject->SetRotation({1, 0, 0, 0});
    if (holder)
        ballObject->SetPosition({});
    else
        SetBallPos(position);
}

Vec3 BallManager::GetBallPos() const { return ballObject ? ballObject->WorldPosition() : Vec3(0); }

void BallManager::SetBallPos(Vec3 position) {
    if (ballObject) ballObject->SetWorldPosition(position);
}

void BallManager::FrameStep() {
    // DestroyTime is measured against the flight's own clock, and a value of zero or less means
    // that the throw stays in play.
    if (ballType == BallType::ThrowBall && DestroyTime > 0 && ballPhysics.ActionTime > DestroyTime) DestroyBall();
    if (ballType != BallType::HitBall || !ballIndicator || !ballIndicator->Active()) return;
    if (ballPhysics.IsImpacted) return ballIndicator->SetActive(false);
    // The marker grows with the height of the ball: 0.5 on the ground, 4.25 at 25 and 8 at 50.
    constexpr float markerHeight = 5, smallest = 0.5f, largest = 8, heightOfLargest = 50;
    Vec3 ball = GetBallPos();
    ballIndicator->SetWorldPosition({ball.x, markerHeight, ball.z});
    ballIndicator->SetScale(Vec3(Lerp(smallest, largest, ball.y / heightOfLargest)));
}

const Spline& BallManager::BuildSplinePoint(const BallData& data, float ratio, Vec3 begin, Vec3 end) {
    constexpr float justOutOfTheHand = 0.05f;
    SetBallType(BallType::PitchBall);
    // The pitch is shown from 5% of its way on. SetBallType must come first, as it sets the scale
    // and the parent that the position is applied to.
    SetBallPos(BuildSplinePoint_Sample(data, ratio, begin, end).FindPosition(justOutOfTheHand));
    return splineBall;
}

// Rebuilds the shared splineBall and returns a reference to it, so the next build changes what an
// earlier caller still holds. It reads throwDistance, which must therefore be set before.
const Spline& BallManager::BuildSplinePoint_Sample(const BallData& data, float ratio, Vec3 begin, Vec3 end) {
    // A ratio of 0 also lets UpdateBallLocation move the ball again after an earlier pitch has
    // arrived.
    pitchRatio = pitchTiming = 0;
    releasedAt = Clock::GameTime();
    splineZeroPos = Vec2(end);
    splineBall.Initialize(data.SPMin);
    // The tables draw a right-hander's pitches. From first base's side of the rubber they break the other way.
    const Vec3 arm(begin.x > 0 ? -1 : 1, 1, 1);
    // The loop runs over SPMin, so SPMax needs at least as many points. A ratio of 0.25 puts each
    // point a quarter of the way from SPMin to SPMax.
    for (size_t i = 0; i < data.SPMin.size(); ++i)
        splineBall.m_OrigPoints[i] = Lerp(data.SPMin[i], data.SPMax[i], ratio) * arm;
    splineBall.m_fRatio = ratio;
    splineBall.m_bApplyRotate = true;

    // Aim it from the middle of the rubber, see how far that leaves it from the hand, and aim again from there.
    auto aimFrom = [&](Vec3 offset) {
        constexpr float heightOfTheLine = 0.8f;
        splineBall.m_Rotation = LookRotation(end - Vec3(offset.x, offset.y + heightOfTheLine, throwDistance));
        splineBall.m_StartPos = offset + Vec3(0, 0, begin.z);
    };
    aimFrom({});
    // The argument is worked out from the first aim before the second one replaces it. It is the
    // gap between the hand and the place where the curve began.
    aimFrom(begin - splineBall.FindPosition(0));
    return splineBall;
}

void BallManager::UpdateBallLocation(float time, float flightTime) {
    if (ballType != BallType::PitchBall || pitchRatio >= 1) return;
    // After 0.3 s of a 0.4 s flight the ratio is 0.75. The step that reaches or passes 1 is still
    // drawn, and later calls are ignored. The flight time must not be zero.
    pitchRatio = time / flightTime;
    pitchTiming = time;
    // Set back from the clock at each step, so that the game time minus releasedAt agrees with the
    // time passed in.
    releasedAt = Clock::GameTime() - time;
    SetBallPos(splineBall.FindPosition(pitchRatio));
}

void BallManager::SetThrowDistance(float distance) {
    throwDistance = distance;
    splineBall.m_fThrowRatio = distance / StandardPitchingDistance();
}

void BallManager::OnHit(Vec3 position) {
    SetBallType(BallType::HitBall);
    SetBallPos(position);
}

void BallManager::OnLoseBall(Vec3 position) {
    SetBallType(BallType::LoseBall);
    SetBallPos(position);
}

void BallManager::MakeHitBall(Vec3 position, float lh, float lr, float hitForce, bool slice, float sliceAngle,
                              float slicePoint) {
    // Aim resets the physics, so the direction and the slice have to be set after it. The type
    // isn't touched here, as OnHit does that.
    Aim(position, Yaw(lr), lh);
    ballPhysics.LRDegree = lr;
    ballPhysics.Slice = slice;
    ballPhysics.SliceAngle = sliceAngle;
    ballPhysics.SlicePoint = slicePoint;
    Launch(hitForce, false);
}

void BallManager::MakeThrowBall(Vec3 position, Vec3 direction, float lh, float force, bool airResist) {
    Throw(BallType::ThrowBall, position, direction, lh, force, airResist);
}

void BallManager::MakeDirectionalThrowBall(Vec3 position, Vec3 direction, float lh, float force) {
    Throw(BallType::DirectionThrowBall, position, direction, lh, force, false);
}

void BallManager::Throw(BallType type, Vec3 position, Vec3 direction, float lh, float force, bool airResist) {
    // Every throw starts without a time limit, so a caller that wants one sets DestroyTime after
    // the throw.
    DestroyTime = -1;
    SetBallType(type);
    SetBallPos(position);
    Aim(position, LookRotation(direction), lh);
    // Must follow Aim, whose reset turns the air resistance on.
    ballPhysics.IsAIRResist = airResist;
    Launch(force, true);
}

void BallManager::Aim(Vec3 position, Quat rotation, float lh) {
    ballPhysics.Initialize();
    ballPhysics.Mass = BallPhysicsUtil::cfBallMass;
    ballPhysics.StartPos = position;
    ballPhysics.Rotate = rotation;
    ballPhysics.LHDegree = lh;
}

// A ball that can't leave the ground at its angle is sent a little higher.
void BallManager::Launch(float force, bool isThrow) {
    // Raised once for each launch, however many angles are tried.
    ++trailKey;
    constexpr int tries = 90;
    float asked = ballPhysics.LHDegree;
    // Each try raises the angle by one degree, so a ball asked for at -10 is tried up to 79.
    // AddForce clears the path first, so a failed try leaves no pieces behind. A throw's force is
    // passed as already converted, while a hit's still has to be.
    for (int i = 0; i < tries; ++i, ++ballPhysics.LHDegree)
        if (ballPhysics.AddForce(force, isThrow, isThrow)) return;

    Log::Error(Format("No ball can fly with the force {0} at {1} degrees: it drops where it is", force, asked));
    // A start that isn't finite would spoil each later position, so the ball is then put at the
    // origin.
    Vec3 place = std::isfinite(glm::length(ballPhysics.StartPos)) ? ballPhysics.StartPos : Vec3(0);
    constexpr float leastDrop = 0.1f;
    // Aiming anew also drops the slice and the direction of the failed launch. The small height
    // gives the ball something to fall through.
    Aim({place.x, std::max(place.y, leastDrop), place.z}, Yaw(0), 0);
    ballPhysics.AddForce(0, true, false);
}

void BallManager::CatchTheBall(Ref<SceneObject> holder, Ref<SceneObject> catcher) {
    SetBallType(BallType::CatchBall, holder.get());
    // Comes after SetBallType, which clears the catcher.
    catchPlayerTransform = catcher;
    if (catcher) Instance::CALLBACK_MANAGER().OnSetCamTarget(catcher);
}

void BallManager::Reset() {
    DestroyBall();
    SetBallPos({});
    // Ends a flight under way, which would otherwise move the ball from the origin again at the
    // next step.
    ResetPhysics();
}
}  // namespace Tavo::Mechanism
