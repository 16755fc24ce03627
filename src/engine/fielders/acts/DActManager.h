#pragma once
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class BallPhysics;
class DefenseManager;
class DPlayer;
struct DFieldFormationBehaviour;
struct DHitCatchInfo;

// Stages the defense's plans: turns each into timed acts of its fielder.
class DActManager {
public:
    explicit DActManager(DefenseManager& manager) : dManager(manager) {}

    // Catches. The answer is when he is there.
    float CatchAct(DPlayer& player, float CurTime, const BallPhysics& ball, const DHitCatchInfo& plan);

    // Throws, tags and runs to a base

    // Those who don't play the ball
    void FieldFormationAct(DFieldFormationBehaviour& behaviour);

private:
    DefenseManager& dManager;
};
}  // namespace Tavo::Mechanism
