/*
 * Lists a batter's default values, one entry for each, as a table of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Unlike the entries of AddBatterData these are single values, so a Max or Min in a name is part
// of the value: the bunt angles have VMax, VCenter and VMin as three separate entries. The
// HitBallVAnglePower entries go in tens from Minus50 to Minus10 and then from Plus30 to Plus90,
// with none between Minus10 and Plus30, so an index can't be worked out from the angle by one even
// step.
ENUM(DefaultBatterData, GuessBallRange, HitZoneWidth, HitZoneHeight, RandZoneWidth, RandZoneHeight, GuessBallHitSpeed,
     GuessBallBuntedSpeed, GuessBallBuntedAngleL, GuessBallBuntedAngleR, GuessBallBuntedAngleVMax,
     GuessBallBuntedAngleVCenter, GuessBallBuntedAngleVMin, NormalBuntedSpeed, NormalBuntedAngleL, NormalBuntedAngleR,
     NormalBuntedAngleVMax, NormalBuntedAngleVCenter, NormalBuntedAngleVMin, NormalBuntedFoulPorb, ChaseAccelRate,
     ChaseAccuracy, NormalZoneHittingProb, NormalZoneFoulProb, NormalZoneFoulProbBackNet, FoulBackNetPlusAngleDefaultV,
     FoulBackNetPlusAngleVMax, FoulPullPlusAngleDefaultH, FoulPullPlusAngleHMax, FoulPushPlusAngleDefaultH,
     FoulPushPlusAngleHMax, HitBallPowerPullBatting, HitBallPowerPushBatting, HitBallPowerSpot,
     HitBallPowerSpotWidthOut, HitBallPowerSpotWidthIn, HitBallPowerSpotHeight, HitBallPowerNormalWidthOut,
     HitBallPowerNormalWidthIn, HitBallPowerNormalHeight, HitTimingPull, HitTimingPush, HitBallVAngleSpot,
     HitBallHAngleSpotWidthOut, HitBallHAngleSpotWidthIn, HitBallVAngleSpotHeightUp, HitBallVAngleSpotHeightDown,
     HitBallHAngleNormalWidthOut, HitBallHAngleNormalWidthIn, HitBallVAngleNormalHeightUp,
     HitBallVAngleNormalHeightDown, HitBallVAnglePowerMinus50, HitBallVAnglePowerMinus40, HitBallVAnglePowerMinus30,
     HitBallVAnglePowerMinus20, HitBallVAnglePowerMinus10, HitBallVAnglePowerPlus30, HitBallVAnglePowerPlus40,
     HitBallVAnglePowerPlus50, HitBallVAnglePowerPlus60, HitBallVAnglePowerPlus70, HitBallVAnglePowerPlus80,
     HitBallVAnglePowerPlus90, PitchPerColor1, PitchPerColor2, PitchPerColor3, PitchPerColor4, PitchPerColor5,
     PitchPerColor6, HotColdPerColor1, HotColdPerColor2, HotColdPerColor3, HotColdPerColor4, HotColdPerColor5,
     HotColdPerColor6, Max)

// How the bat meets the ball, and how the ball leaves it.
class DefaultBatterTBL : public DefineTable<DefaultBatterTBL, DefaultBatterData, float> {};
