#pragma once
#include "engine/offense/OffenseTables.h"

namespace Tavo::Mechanism {
// What decides how a runner arrives.
struct RReachMotionCondition {
    E_PLAYER_POSITION role = ePP_NONE;
    MBaseType currentBase = MBaseType::None, targetBase = MBaseType::None;
    RunnerState state = RunnerState::none;
    float runnerSpeed = 0;
    bool steal = false, advance = false, curve = false;
    float defTime = 0, runTime = 0;  // until the ball can be there, and he
    float LRValue = 0;
    int forceMotion = 0;
};

// The choice of a runner's motions, and the geometry of his start.
namespace RunnerUtility {
Row<RReachMotionData> SelectReachMotion(const RReachMotionCondition& condition);
RReachMotion CheckRunReachMotion(const RReachMotionCondition& condition);
RReachMotion CalcHoldReturnType(float reachTime);
Row<REventMotionData> SelectEventMotion(REventMotion state, int param);
REventMotion ConvertRunnerStateToREventMotion(RunnerState state);
void CallBackSlidingSound(RReachMotion reachType);
bool RunnerSlidingReach(RReachMotion motion);

bool CheckLinearMove();  // in this play nobody sets off in a curve
// The point of the line, the one further out, that is so far from the centre; or the nearest, if none is.
Vec3 GetAwayPointOnLine(Vec3 center, Vec3 linePoint, Vec3 lineDir, float dist);
Vec3 CalcCurveAccelPos(MBaseType targetBase, Vec3 startPos, float distance);

// None where the direction doesn't tell.
MBaseType GetCurrentBaseByDirection(RunDirection direction);
MBaseType GetTargetBaseByDirection(RunDirection direction);
}  // namespace RunnerUtility
}  // namespace Tavo::Mechanism
