#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefaultRunnerConstType, BaseSpeedMPS_MAX, BaseSpeedMPS_MIN, BaseStartDelay_Spurt, BaseStartDelay_Normal,
     BaseStartDelay_GiveUp, BaseAdvCheckTime, BaseReturnCheckTime, BaseAdvCheckTimeGroundBall,
     BaseAdvCheckDistanceFlyBall, BaseLeadOffDistance, ReturnInputLength, Advance_Input_Length, Steel_Success_Protage,
     BaseRun_SlidingJudge_MAX, BaseRun_SlidingJudge_MIN, Steal_Judgement_Delay, Steal_Return_Delay,
     Steal_ReverseReturn_Protage, Steal_ReverseReturn_Delay, StealBase_SlidingJudge_MAX, StealBase_SlidingJudge_MIN,
     Steal_Acceleration_Length, Steal_DelayTime, AccelRunDefaultDistance, AccelRunDefaultSpeed, SecondLeadingTime,
     SecondLeadRunnerSpeed, StealFakeLeadSpeed, RunnerOverLeadDist, OverLeadHoldSafeReturnTime,
     OverLeadHoldOutReturnTime, Max)

// How runners lead, start, run and slide.
class DefaultRunnerConstTBL : public DefineTable<DefaultRunnerConstTBL, DefaultRunnerConstType, float> {
public:
    DefaultRunnerConstTBL() : DefineTable("DefaultRunnerConstTBL") {}
};
