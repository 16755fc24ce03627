#pragma once
#include "engine/defense/catching/DHitCatchInfo.h"

namespace Tavo::Mechanism {
class DefenseManager;

// Plans the pick-up of a ball that got away. That ball has just been launched, so its times count from now.
class DLoseBallCatchManager : public DPlanState {
public:
    explicit DLoseBallCatchManager(DefenseManager& manager) : dManager(manager) {}

    DHitCatchInfo Info;
    bool OnJuggle = false;  // the ball is slipping from a thrower's hand, and its pick-up isn't planned yet

    void Reset();
    // He chases it, after that many seconds.
    void Setup_CatchMiss(DPlayer& player, const BallPhysics& ball, float defaultDelay);
    void Setup_CatchMiss_Action(DPlayer& player, float endTime, Vec3 endPos);
    // It lies at his feet.
    void Setup_Fumble(DPlayer& player, const BallPhysics& ball);

    DPlayer* CatchPlayer() const { return Info.Player; }
    Vec3 CatchPos() const { return Info.Position; }
    float Time() const { return Info.Time; }
    HIT_CATCH_MOVE_TYPE MoveType() const { return Info.MoveType; }
    const DHitCatchMotionInfo* MotionData() const { return Info.MotionInfo; }

private:
    void Plan(DPlayer& player, float time, Vec3 position, const DHitCatchMotionInfo* motion, HIT_CATCH_MOVE_TYPE move);

    DefenseManager& dManager;
};

namespace DLoseBallCatchFunc {
// Seconds from now until he could have it.
float CalcLoseBallCatchTime(const DPlayer& player, const BallPhysics& ball, float defaultDelay);
}  // namespace DLoseBallCatchFunc
}  // namespace Tavo::Mechanism
