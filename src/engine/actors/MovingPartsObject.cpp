/*
 * Animates a loose piece of headgear without physics, as a chain of timed legs. It follows a hand
 * until its time is up, then falls and hops in turn until a hop would be too low, and stays on the
 * ground. Begin fixes the start, target and duration of a leg, Fly places the piece along it, and
 * NextState picks what follows. DirectDetach skips the hand and starts the fall.
 */
#include "engine/actors/MovingPartsObject.h"

#include "engine/core/Chance.h"
#include "engine/core/Geometry.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

using Tavo::Mechanism::MovingPartsObject;
COMPONENT(MovingPartsObject)

namespace Tavo::Mechanism {
namespace {
constexpr float lyingHeadgearHeight = 0.1f;

float Tumble() { return Chance::look().Float(20, 45) * (Chance::look().Chance(0.5f) ? 1 : -1); }
}  // namespace

void MovingPartsObject::SetAttachTo(Ref<SceneObject> hand, float timeToDetach, float momentumZ) {
    state_ = MovingPartsState::Attach;
    AttachTo = hand;
    MomentumZ = momentumZ;
    CurTime = 0;
    TargetTime = timeToDetach;
}

void MovingPartsObject::DirectDetach(Vec3 position, Vec3 push) {
    object().SetWorldPosition(position);
    BounceCount = 1;
    Begin(MovingPartsState::Fall, position.y, push);
}

void MovingPartsObject::Begin(MovingPartsState state, float top, Vec3 push) {
    state_ = state;
    // The floor keeps TargetTime above zero, as Fly divides by it. A fall from 1.6 takes about
    // 0.57 seconds.
    height = std::max(top, lyingHeadgearHeight);
    Momentum = push;
    CurTime = 0;
    TargetTime = std::sqrt(2 * height / 9.8f);
    startPos = object().WorldPosition();
    startQ = object().Rotation();
    if (state == MovingPartsState::Fall) {
        targetQ = Euler({-20, YawOf(startQ), 0});
    } else {
        float tilt = Tumble();
        targetQ = Euler({tilt, YawOf(startQ) + Tumble(), 0});
    }
}

void MovingPartsObject::OnFrame() { Advance(Clock::Delta()); }

void MovingPartsObject::Advance(float seconds) {
    if (state_ == MovingPartsState::None || state_ == MovingPartsState::Ground) return;
    CurTime += seconds;
    if (state_ != MovingPartsState::Attach)
        Fly();
    else if (AttachTo)
        object().SetWorldPosition(AttachTo->WorldPosition());
    if (CurTime > TargetTime) NextState();
}

void MovingPartsObject::Fly() {
    float share = std::min(CurTime / TargetTime, 1.0f), eased = std::sin(share * glm::half_pi<float>());
    // Momentum is the whole distance covered in a leg, not a speed. Its y has no effect, as the
    // next line replaces the height.
    Vec3 position = startPos + Momentum * eased;
    position.y = state_ == MovingPartsState::Fall ? Lerp(height, lyingHeadgearHeight, share * share)
                                                  : Lerp(lyingHeadgearHeight, height, eased);
    object().SetWorldPosition(position);
    object().SetRotation(Nlerp(startQ, targetQ, share));
}

void MovingPartsObject::NextState() {
    if (state_ == MovingPartsState::Attach)
        return DirectDetach(object().WorldPosition(), Forward(object().Rotation()) * MomentumZ);
    if (state_ == MovingPartsState::Bounce) return Begin(MovingPartsState::Fall, height, {});

    constexpr float hopShares[] = {0.25f, 0.5f, 1};  // of the fall before
    // From 1.6 the hops reach 0.4, 0.2 and 0.2, each a share of the last height. From 0.3 the
    // first would be 0.075, below the lying height, so it stays down.
    float hop = BounceCount <= int(std::size(hopShares)) ? height * hopShares[BounceCount - 1] : 0;
    if (hop < lyingHeadgearHeight) {
        state_ = MovingPartsState::Ground;
        return;
    }
    ++BounceCount;
    Begin(MovingPartsState::Bounce, hop, Momentum / 2.0f);
}
}  // namespace Tavo::Mechanism
