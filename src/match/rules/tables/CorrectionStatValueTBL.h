#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(CorrectionStatValueData, Stat_Variation_Max, Stat_Variation_Min, HittedFastBallSpeed_Limit,
     HittedBreakingBallSpeed_Limit, NormalPitchTension_Limit, NormalPitchDirection_Limit, NormalGuessRange_Limit,
     PinchPitchTension_Limit, PinchPitchDirection_Limit, PinchGuessRange_Limit, CareLessPitch_Limit, HBPPitch_Limit,
     PastPitch_Limit, Max)

// What the gap between a pitcher's and a batter's ratings changes at most, in percent. Stat_Variation_Max is the gap's
// lower end.
class CorrectionStatValueTBL : public DefineTable<CorrectionStatValueTBL, CorrectionStatValueData, float> {};
