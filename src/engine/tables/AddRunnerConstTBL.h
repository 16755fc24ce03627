/*
 * Lists the entries by which a runner's senses change his default values, as a table of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Not all entries are pairs: ADD_BaseRun_Ratio_Adv1 to Adv3 are single values. Counted from 0 they
// stand at 6, 7 and 8, so the pairs after them begin at odd places, and stepping through the list
// by twos would mix them up.
ENUM(AddRunnerConstType, ADD_BaseRunMPS_Spurt_MAX, ADD_BaseRunMPS_Spurt_MIN, ADD_BaseRunMPS_Normal_MAX,
     ADD_BaseRunMPS_Normal_MIN, ADD_BaseRunMPS_GiveUp_MAX, ADD_BaseRunMPS_GiveUp_MIN, ADD_BaseRun_Ratio_Adv1,
     ADD_BaseRun_Ratio_Adv2, ADD_BaseRun_Ratio_Adv3, ADD_AdvCheckTimeGroundBall_MAX, ADD_AdvCheckTimeGroundBall_MIN,
     ADD_AdvCheckTimeFlyBall_MAX, ADD_AdvCheckTimeFlyBall_MIN, ADD_HalfwayDistance_MAX, ADD_HalfwayDistance_MIN,
     ADD_BaseRun_CurvedRatio_MAX, ADD_BaseRun_CurvedRatio_MIN, ADD_BaseRunSense_MAX, ADD_BaseRunSense_MIN,
     ADD_LeadOffDistance_MAX, ADD_LeadOffDistance_MIN, ADD_Steal_Judgement_Delay_MAX, ADD_Steal_Judgement_Delay_MIN,
     ADD_Steal_Return_Protage_MAX, ADD_Steal_Return_Protage_MIN, ADD_Steal_ReverseReturn_Delay_MAX,
     ADD_Steal_ReverseReturn_Delay_MIN, ADD_Steal_Return_Delay_MAX, ADD_Steal_Return_Delay_MIN,
     ADD_Steal_Acceleration_Length_MAX, ADD_Steal_Acceleration_Length_MIN, ADD_Steal_DelayTime_MAX,
     ADD_Steal_DelayTime_MIN, ADD_Hold_Out_Protage_MAX, ADD_Hold_Out_Protage_MIN, Max)

// What a runner's senses add to DefaultRunnerConstTBL: _MIN at the lowest, _MAX at the highest.
class AddRunnerConstTBL : public DefineTable<AddRunnerConstTBL, AddRunnerConstType, float> {
public:
    // The name differs from that of the class, so renaming one doesn't change the other.
    AddRunnerConstTBL() : DefineTable("AddRunner") {}
};
