#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(OverStatValueData, Stat_Over_FastBall_200, Stat_Over_FastBall_101, Stat_Over_BreakingBall_200,
     Stat_Over_BreakingBall_101, Stat_Over_PitchingBallPowerRand_200, Stat_Over_PitchingBallPowerRand_101,
     Stat_Over_CarelessPitch_200, Stat_Over_CarelessPitch_101, Stat_Over_NormalControlDirection_200,
     Stat_Over_NormalControlDirection_101, Stat_Over_ScoringPositionControlDirection_200,
     Stat_Over_ScoringPositionControlDirection_101, Stat_Over_LimitPitching_200, Stat_Over_LimitPitching_101,
     Stat_Over_StaminaRecovery_200, Stat_Over_StaminaRecovery_101, Stat_Over_Stability_200, Stat_Over_Stability_101,
     Stat_Over_Agility_200, Stat_Over_Agility_101, Stat_Over_ThrowSpeed_200, Stat_Over_ThrowSpeed_101,
     Stat_Over_Balance_200, Stat_Over_Balance_101, Stat_Over_Concentration_200, Stat_Over_Concentration_101,
     Stat_Over_Elaborate_200, Stat_Over_Elaborate_101, Stat_Over_Impact_200, Stat_Over_Impact_101,
     Stat_Over_HitPower_200, Stat_Over_HitPower_101, Stat_Over_Guessball_200, Stat_Over_Guessball_101,
     Stat_Over_Judgment_200, Stat_Over_Judgment_101, Stat_Over_BaseRun_200, Stat_Over_BaseRun_101,
     Stat_Over_Steelbase_200, Stat_Over_Steelbase_101, Max)

// What a rating beyond the normal highest adds, in percent: _101 just beyond it, _200 at the very limit.
class OverStatValueTBL : public DefineTable<OverStatValueTBL, OverStatValueData, float> {};
