/*
 * Lists the entries by which a pitcher's ratings change his default values, as a table of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Tension and control direction each have two pairs, Normal and ScoringPosition, so a change to
// one leaves the other as it was.
ENUM(AddPitcherData, Add_NormalTensionValue_Max, Add_NormalTensionValue_Min, Add_ScoringPositionTensionValue_Max,
     Add_ScoringPositionTensionValue_Min, Add_NormalControlDirection_Max, Add_NormalControlDirection_Min,
     Add_ScoringPositionControlDirection_Max, Add_ScoringPositionControlDirection_Min, Add_PitchingBallPowerRand_Max,
     Add_PitchingBallPowerRand_Min, Add_CarelessPitch_Max, Add_CarelessPitch_Min, Add_HitByPitch_Max,
     Add_HitByPitch_Min, Add_Pastball_Max, Add_Pastball_Min, Add_FastBallPower_Max, Add_FastBallPower_Min,
     Add_BreakingBallPower_Max, Add_BreakingBallPower_Min, Max)

// What a pitcher's ratings add to DefaultPitcherTBL: _Min at the lowest, _Max at the highest.
class AddPitcherTBL : public DefineTable<AddPitcherTBL, AddPitcherData, float> {};
