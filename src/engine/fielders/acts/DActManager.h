#pragma once
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class BallPhysics;
class DefenseManager;
class DPlayer;
struct DFieldFormationBehaviour;
struct DRunToBaseInfo;
struct DTagInfo;
struct DThrowCatchInfo;
struct DThrowInfo;
struct DHitCatchInfo;

// Stages the defense's plans: turns each into timed acts of its fielder.
class DActManager {
public:
    explicit DActManager(DefenseManager& manager) : dManager(manager) {}

    // Catches. The answer is when he is there.
    float CatchAct(DPlayer& player, float CurTime, const BallPhysics& ball, const DHitCatchInfo& plan);

    // Throws, tags and runs to a base
    void ThrowAct(const DThrowInfo& plan);
    void ThrowCatchAct(DThrowCatchInfo& plan, Vec3 catchPos);
    void RoundingReadyAct(float time, DPlayer& receiver, const DPlayer& thrower);
    void JuggleAct(DPlayer& player, float time, Vec3 faces);
    void TagCastAct(const DTagInfo& plan);
    void TagAct(const DTagInfo& plan);
    void OnTagEndAct(DPlayer& player);
    void RunToBaseAct(const DRunToBaseInfo& plan);

    // Those who don't play the ball
    void FieldFormationAct(DFieldFormationBehaviour& behaviour);

private:
    DefenseManager& dManager;
};
}  // namespace Tavo::Mechanism
