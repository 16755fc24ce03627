#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefaultDefenderData, CatchProbablitySafeZone, CatchProbablityToughZone, CatchProbablityDynamicZone, SpeedSafeZone,
     StartSpeedSafeZone, SpeedToughZone, StartSpeedToughZone, SpeedDynamicZone, StartSpeedDynamicZone,
     FullSpeedReachDist, ThrowSpeed, ThrowSpeedDeviationRate, ThrowSpeedFrontRate, ThrowSpeedBackRate,
     ThrowSpeedForehandRate, ThrowSpeedBackhandRate, ThrowMotionTwoStepProb, ThrowWideProb, ThrowCatchDelayCancelProb,
     DefensePositionPenalty_Swift_Max, DefensePositionPenalty_Swift_Min, DefensePositionPenalty_ThrowBallance_Max,
     DefensePositionPenalty_ThrowBallance_Min, CatcherPastballBlockPer, FencePlayDelay, CatchProbablityLineDrive,
     FumbleProbability, JuggleProbability, Outfielder_Diving_Fail_Prob, Outfielder_Throw_OffTarget_Prob,
     DefensePositionPenalty_Zero_Speed, DefensePositionPenalty_Zero_Fumble, DefensePositionPenalty_Zero_TwoStepThrow,
     DefensePositionPenalty_Zero_Juggle, DefensePositionPenalty_Zero_ThrowWide,
     DefensePositionPenalty_Zero_OffTargetThrow, CatcherPositionPenalty_Zero_StealThrowDelay, Max)

// What every fielder can do, and what he loses out of position.
class DefaultDefenderTBL : public DefineTable<DefaultDefenderTBL, DefaultDefenderData, float> {};
