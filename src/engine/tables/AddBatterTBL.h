/*
 * Lists the entries by which a batter's ratings change his default values, and ties them to a
 * table type of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Entries come in pairs, _Max before _Min, and only the last suffix tells the end of the ratings.
// In Add_GuessBallBuntedAngleVMax_Min, VMax belongs to the value and _Min means the lowest rating.
// The names can't be matched to DefaultBatterData by cutting off Add_ and that suffix:
// Add_NormalBuntedSpeedMin_Max has NormalBuntedSpeed there, without the inner Min. Some defaults
// have no pair here, such as HitTimingPull. Probabilities, angles and speeds are all plain floats,
// so the type won't catch a value given in the wrong unit.
ENUM(AddBatterData, Add_GuessBallRange_Max, Add_GuessBallRange_Min, Add_GuessBallHitSpeed_Max,
     Add_GuessBallHitSpeed_Min, Add_GuessBallBuntedSpeedMin_Max, Add_GuessBallBuntedSpeedMin_Min,
     Add_GuessBallBuntedAngleLMin_Max, Add_GuessBallBuntedAngleLMin_Min, Add_GuessBallBuntedAngleRMin_Max,
     Add_GuessBallBuntedAngleRMin_Min, Add_GuessBallBuntedAngleVMax_Max, Add_GuessBallBuntedAngleVMax_Min,
     Add_GuessBallBuntedAngleVCenter_Max, Add_GuessBallBuntedAngleVCenter_Min, Add_GuessBallBuntedAngleVMin_Max,
     Add_GuessBallBuntedAngleVMin_Min, Add_NormalBuntedSpeedMin_Max, Add_NormalBuntedSpeedMin_Min,
     Add_NormalBuntedAngleLMin_Max, Add_NormalBuntedAngleLMin_Min, Add_NormalBuntedAngleRMin_Max,
     Add_NormalBuntedAngleRMin_Min, Add_NormalBuntedAngleVMax_Max, Add_NormalBuntedAngleVMax_Min,
     Add_NormalBuntedAngleVCenter_Max, Add_NormalBuntedAngleVCenter_Min, Add_NormalBuntedAngleVMin_Max,
     Add_NormalBuntedAngleVMin_Min, Add_NormalBuntedFoulPorb_Max, Add_NormalBuntedFoulPorb_Min,
     Add_HitBallHAngleSpotWidthOut_Max, Add_HitBallHAngleSpotWidthOut_Min, Add_HitBallHAngleSpotWidthIn_Max,
     Add_HitBallHAngleSpotWidthIn_Min, Add_HitBallVAngleSpotHeightUp_Max, Add_HitBallVAngleSpotHeightUp_Min,
     Add_HitBallVAngleSpotHeightDown_Max, Add_HitBallVAngleSpotHeightDown_Min, Add_HitBallHAngleNormalWidthOut_Max,
     Add_HitBallHAngleNormalWidthOut_Min, Add_HitBallHAngleNormalWidthIn_Max, Add_HitBallHAngleNormalWidthIn_Min,
     Add_HitBallVAngleNormalHeightUp_Max, Add_HitBallVAngleNormalHeightUp_Min, Add_HitBallVAngleNormalHeightDown_Max,
     Add_HitBallVAngleNormalHeightDown_Min, Add_ChaseAccelRate_Max, Add_ChaseAccelRate_Min, Add_ChaseAccuracy_Max,
     Add_ChaseAccuracy_Min, Add_NormalZoneHittingProb_Max, Add_NormalZoneHittingProb_Min, Add_NormalZoneFoulProb_Max,
     Add_NormalZoneFoulProb_Min, Add_HitBallPowerSpot_Max, Add_HitBallPowerSpot_Min, Add_HitBallPowerSpotWidthOut_Max,
     Add_HitBallPowerSpotWidthOut_Min, Add_HitBallPowerSpotWidthIn_Max, Add_HitBallPowerSpotWidthIn_Min,
     Add_HitBallPowerSpotHeight_Max, Add_HitBallPowerSpotHeight_Min, Add_HitBallPowerNormalWidthOut_Max,
     Add_HitBallPowerNormalWidthOut_Min, Add_HitBallPowerNormalWidthIn_Max, Add_HitBallPowerNormalWidthIn_Min,
     Add_HitBallPowerNormalHeight_Max, Add_HitBallPowerNormalHeight_Min, Max)

// What a batter's ratings make of DefaultBatterTBL: _Min at the lowest, _Max at the highest. Those of power multiply.
class AddBatterTBL : public DefineTable<AddBatterTBL, AddBatterData, float> {};
