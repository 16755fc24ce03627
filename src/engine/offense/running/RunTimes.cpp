/*
 * Estimates running times from a runner's speed, his acceleration at the start and, on a curve,
 * his path, and finds the point where he waits halfway.
 */
#include "engine/actors/Actor.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/running/RunnerMove.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism::AIFunc {
float CalcRunnerSpeed(const RunnerAI* runner) {
    if (!runner) return 0;
    return runner->GetAttrib(ActorAttributeType::R_Default_Speed) +
           runner->GetAttrib(ActorAttributeType::R_AddRun_Normal);
}

float CalcExpectedRunTime(const RunnerAI* runner, Vec3 startPos, Vec3 endPos, bool isNextBase) {
    if (!runner) return -1;
    if (runner->curvedMove()) {
        // On a curve the positions passed in are ignored. To his present target it is the rest of
        // his move, which is already timed. For the base after it, the section that follows is
        // measured, and -1 means that there is none.
        if (!isNextBase) return runner->MoveEndTime() - Instance::OFFENSE_MANAGER().curTime;
        const RunnerAIRunPath& paths = runner->move->runPath;
        auto* section = paths.GetPath(runPathType::OutField, runner->startBase(), runner->targetBase);
        return section ? paths.ReachTime(*section) : -1;
    }
    float speed = CalcRunnerSpeed(runner), distance = glm::distance(startPos, endPos);
    // Heading beyond the base next to his start, as from first to third, he needs no time to
    // accelerate.
    bool isInFullStride = runner->isAdvance() && runner->targetBase > NextBase(runner->startBase());
    if (isInFullStride) return distance / speed;
    float accelDist = GetAccelMoveDist();
    // The first stretch is run at the mean of first and full speed. For 28 in all, 4 of it
    // accelerating from 2 to 8, that is 24 / 8 + 8 / 10 = 3.8.
    return (distance - accelDist) / speed + 2 * accelDist / (speed + GetAccelFirstSpeed());
}

float GetAccelMoveDist() { return DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::AccelRunDefaultDistance); }
float GetAccelFirstSpeed() { return DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::AccelRunDefaultSpeed); }

float GetNextBaseDefenseExpectTime(MBaseType targetBase) {
    return Utility::GetDefenseExpectTimeFromNow(NextBase(targetBase), false);
}

Vec3 CalcHalfwayPosition(const RunnerAI& runner) {
    float distance = DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::BaseAdvCheckDistanceFlyBall) +
                     runner.GetAttrib(ActorAttributeType::R_AddDist_Halfway);
    return Utility::GetAwayPosition(Utility::GetBasePos(runner.startBase()), Utility::GetBasePos(runner.targetBase),
                                    distance);
}
}  // namespace Tavo::Mechanism::AIFunc
