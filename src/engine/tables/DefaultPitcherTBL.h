#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefaultPitcherData, PitchingSpeedControl, PitchingTensionValueCenter, PitchingTensionValueBorder,
     PitchingTensionValueOutMost, PitchingTensionBoundary1, PitchingTensionBoundary2, PitchingTensionBoundary3,
     PitchingTensionBoundary4, PitchingTensionBoundary5, PitchingControlDirectionCenter, PitchingControlDirectionBorder,
     PitchingControlDirectionOutMost, PitchingTensionBoundary1Prob, PitchingTensionBoundary2Prob,
     PitchingTensionBoundary3Prob, PitchingTensionBoundary4Prob, PitchingTensionBoundary5Prob,
     PitchingCarelessPitchDefault, PitchingHitByPitchDefault, PitchingPastballDefault, PitchingCarelessPitchBallPower,
     PitchingCarelessPitchBallSpeed, PitchingCarelessPitchBallBreaking, PitchingFastBallPowerDefault,
     PitchingBreakingBallPowerDefault, PitchingBallPowerRand, PitchingBallSpeedRand, PitchingDecreaseStamina_88,
     PitchingDecreaseStamina_76, PitchingDecreaseStamina_64, PitchingDecreaseStamina_52, PitchingDecreaseStamina_40,
     PitchingPickOffDecreaseStamina, PitchingPickOffLimit, PitchingFatigueLimit, PitchingFatigueOwn_88,
     PitchingFatigueOwn_76, PitchingFatigueOwn_64, PitchingFatigueOwn_52, PitchingFatigueOwn_40,
     PitchingStaminaRecovery, PitchingFatigueRecovery1, PitchingFatigueRecovery2, PitchingFatiguePanelty1,
     PitchingFatiguePanelty2, PitchingFatiguePanelty3, PitchingFatiguePanelty4, PitchingFatiguePanelty5,
     PitchingFatiguePaneltyValue1, PitchingFatiguePaneltyValue2, PitchingFatiguePaneltyValue3,
     PitchingFatiguePaneltyValue4, PitchingFatiguePaneltyValue5, PitchingPastballLocationHeight,
     PitchingHitByPitchLocationIncourse, PitchingPastballHAngle_Max, PitchingPastballHAngle_Min, PitchingPastballLAngle,
     PitchingPastballRAngle, PitchingPastballPower_Max, PitchingPastballPower_Min, PitchingGageSpeed_PaneltyValue1,
     PitchingGageSpeed_PaneltyValue2, PitchingGageSpeed_PaneltyValue3, PitchingGageSpeed_PaneltyValue4,
     PitchingGageSpeed_PaneltyValue5, PitchingRelease_Best_Speed, PitchingRelease_Good_Speed,
     PitchingRelease_Normal_Speed, PitchingRelease_Bad_Speed, PitchingRelease_Miss_Speed, PitchingRelease_Best_Stuff,
     PitchingRelease_Good_Stuff, PitchingRelease_Normal_Stuff, PitchingRelease_Bad_Stuff, PitchingRelease_Miss_Stuff,
     Max)

// How pitchers throw and tire.
class DefaultPitcherTBL : public DefineTable<DefaultPitcherTBL, DefaultPitcherData, float> {};
