/*
 * Lists the timings of a batter as entries of a table of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// The nine places of the zone come first for _R and then, in the same order, for _L. Counted from
// 0, TopLeftSwingTime_R is 1 and TopLeftSwingTime_L is 10.
ENUM(BatterConst, BatterAdditionalTime, TopLeftSwingTime_R, TopCenterSwingTime_R, TopRightSwingTime_R,
     MidLeftSwingTime_R, CenterSwingTime_R, MidRightSwingTime_R, BottomLeftSwingTime_R, BottomCenterSwingTime_R,
     BottomRightSwingTime_R, TopLeftSwingTime_L, TopCenterSwingTime_L, TopRightSwingTime_L, MidLeftSwingTime_L,
     CenterSwingTime_L, MidRightSwingTime_L, BottomLeftSwingTime_L, BottomCenterSwingTime_L, BottomRightSwingTime_L,
     HitEventDelayTime, HitReadyTime, HitMotionTime, BuntHitMotionTime, PowerSwingTime, BuntSwingTime, SafeSignTime,
     Max)

// The seconds of a batter's swings, and until he runs.
class BatterConstTBL : public DefineTable<BatterConstTBL, BatterConst, float> {
public:
    BatterConstTBL() : DefineTable("BatterConstTBL") {}
};
