/*
 * Lists the entries by which a fielder's ratings change his default values, and ties them to a
 * table type of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Each value takes two neighbouring entries, _Max before _Min, so a new one needs both. Catching,
// speed and starting speed are each split into SafeZone, ToughZone and DynamicZone, which makes
// six entries apiece; the catch of a line drive has a pair of its own further down. The final Max
// is not a value but closes the list, so new entries belong before it.
ENUM(AddDefenderData, Add_CatchProbablitySafeZone_Max, Add_CatchProbablitySafeZone_Min,
     Add_CatchProbablityToughZone_Max, Add_CatchProbablityToughZone_Min, Add_CatchProbablityDynamicZone_Max,
     Add_CatchProbablityDynamicZone_Min, Add_SpeedSafeZone_Max, Add_SpeedSafeZone_Min, Add_SpeedToughZone_Max,
     Add_SpeedToughZone_Min, Add_SpeedDynamicZone_Max, Add_SpeedDynamicZone_Min, Add_StartSpeedSafeZone_Max,
     Add_StartSpeedSafeZone_Min, Add_StartSpeedToughZone_Max, Add_StartSpeedToughZone_Min,
     Add_StartSpeedDynamicZone_Max, Add_StartSpeedDynamicZone_Min, Add_FullSpeedReachDist_Max,
     Add_FullSpeedReachDist_Min, Add_ThrowSpeed_Max, Add_ThrowSpeed_Min, Add_ThrowSpeedDeviationRate_Max,
     Add_ThrowSpeedDeviationRate_Min, Add_ThrowSpeedFrontRate_Max, Add_ThrowSpeedFrontRate_Min,
     Add_ThrowSpeedBackRate_Max, Add_ThrowSpeedBackRate_Min, Add_ThrowSpeedForehandRate_Max,
     Add_ThrowSpeedForehandRate_Min, Add_ThrowSpeedBackhandRate_Max, Add_ThrowSpeedBackhandRate_Min,
     Add_ThrowMotionTwoStepProb_Max, Add_ThrowMotionTwoStepProb_Min, Add_ThrowWideProb_Max, Add_ThrowWideProb_Min,
     Add_ThrowCatchDelayCancel_Max, Add_ThrowCatchDelayCancel_Min, Add_PastballBlockPerStability_Max,
     Add_PastballBlockPerStability_Min, Add_PastballBlockPerCompetence_Max, Add_PastballBlockPerCompetence_Min,
     Add_FencePlayDelay_Max, Add_FencePlayDelay_Min, Add_CatchProbablityLineDrive_Max, Add_CatchProbablityLineDrive_Min,
     Add_FumbleProb_Max, Add_FumbleProb_Min, Add_JuggleProb_Max, Add_JuggleProb_MIn, Add_Outfielder_Diving_Fail_Max,
     Add_Outfielder_Diving_Fail_Min, Add_Outfielder_Throw_OffTarget_Prob_Max, Add_Outfielder_Throw_OffTarget_Prob_Min,
     Max)

// What a fielder's ratings add to DefaultDefenderTBL: _Min at the lowest, _Max at the highest.
class AddDefenderTBL : public DefineTable<AddDefenderTBL, AddDefenderData, float> {};
