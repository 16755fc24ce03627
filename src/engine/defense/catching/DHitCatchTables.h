#pragma once
#include "engine/defense/DefenseTypes.h"
#include "engine/defense/MotionCondition.h"
#include "foundation/tables/Table.h"

// One way to catch a ball. Offsets are seen from home plate, and mirrored for a left-hander.
struct DHitCatchMotionInfo {
    int ParameterValue = 0;         // the animator's HitCatchType
    float MotionTime = 0;           // it starts that long before the catch
    float DelayTime = 0;            // he can act again that long after the catch
    float CommonEndMotionTime = 0;  // and it is over that long after the catch
    Tavo::Mechanism::HIT_CATCH_MOVE_TYPE MoveType{};
    Tavo::Mechanism::HIT_CATCH_RUN_MOTION_TYPE RunMotion{};
    Tavo::Mechanism::HIT_CATCH_ROTATE_TYPE RotateType{};
    Tavo::Mechanism::DEFENSE_CATCH_END_TYPE CatchEndType{};
    float ActStartPosAdjustX = 0, ActStartPosAdjustZ = 0;  // from the ball to where the motion starts
    float CatchPosAdjustX = 0, CatchPosAdjustZ = 0;        // from the ball to where he stands at the catch
    float ActStartAdjustDist = 0;                          // moves the motion's start along his run
    int DelayRotateType = 0;                               // 1: he turns to the mound while he gathers himself
    float SecondMoveTime = 0;                              // he stays that long where the motion starts
    bool IsDivingCatch = false;

    // The name, and the flags for an end motion and a bare hand, are notes for animators.
    COLUMNS(ParameterValue, Skip(1), MotionTime, DelayTime, CommonEndMotionTime, Skip(1), MoveType, RunMotion,
            RotateType, CatchEndType, ActStartPosAdjustX, ActStartPosAdjustZ, CatchPosAdjustX, CatchPosAdjustZ,
            ActStartAdjustDist, DelayRotateType, SecondMoveTime, Skip(1), IfOne{IsDivingCatch})
};

class DHitCatchMotionInfoTBL
    : public KeyedTable<DHitCatchMotionInfoTBL, DHitCatchMotionInfo, &DHitCatchMotionInfo::ParameterValue> {};

// The motions that the code asks for by their keys.
namespace HitCatchMotion {
inline constexpr int standing = 1, running = 101, highFly = 4001;
inline constexpr int missedDiveFront = 90011, missedDiveForeHand = 90012, missedDiveBackHand = 90013;
}  // namespace HitCatchMotion
ENUM(LOSEBALL_CATCH_MOTION_TYPE, normal = 10110, catcher = 20000, Running_Catch_Front = 20010, Running_Catch_Back,
     Running_Catch_ForeHand, Running_Catch_BackHand)

// A yes-or-no condition asks for yes with the parameter 1. Times are milliseconds, heights centimetres, speeds km/h.
ENUM(HIT_CATCH_CONDITION_TYPE, None, Front, Back, ForeHand, BackHand, InFielder, BallSpeedMin, BallSpeedMax, Attribute,
     MinCatchTime, MaxCatchTime, DefenseStatMin, DefenseStatMax, SpeedRateMin, SpeedRateMax, IsFly, IsPitcher,
     IsCatcher, LineDriveForeHand, LineDriveCenter, LineDriveBackHand, BallHeightMin, BallHeightMax,
     IsEndMotionSituation, IsEndMotionSituationOrInfielder, MinRemainTime, MaxRemainTime, Random, MinAngle, MaxAngle,
     IsLeftHand, DistMin, DistMax, IsOneBoundStopCatch, Outfielder_Defense_Hurry, SimpleType, SimpleHeight, Jump,
     DistFromHomeMin, DistFromHomeMax, IsCatcherFoulFly, Max)
using DHitCatchCondition = MotionCondition<HIT_CATCH_CONDITION_TYPE>;

// For each family of catches: which motion fits when, in the order of preference.
class DHitCatchMotion_Easy_High_FlyTBL : public ListTable<DHitCatchMotion_Easy_High_FlyTBL, DHitCatchCondition> {};
class DHitCatchMotion_Easy_GroundTBL : public ListTable<DHitCatchMotion_Easy_GroundTBL, DHitCatchCondition> {};
class DHitCatchMotion_Easy_WaistTBL : public ListTable<DHitCatchMotion_Easy_WaistTBL, DHitCatchCondition> {};
class DHitCatchMotion_Easy_HeightTBL : public ListTable<DHitCatchMotion_Easy_HeightTBL, DHitCatchCondition> {};
class DHitCatchMotion_SafeFast_GroundTBL : public ListTable<DHitCatchMotion_SafeFast_GroundTBL, DHitCatchCondition> {};
class DHitCatchMotion_SafeFast_WaistTBL : public ListTable<DHitCatchMotion_SafeFast_WaistTBL, DHitCatchCondition> {};
class DHitCatchMotion_SafeFast_HeightTBL : public ListTable<DHitCatchMotion_SafeFast_HeightTBL, DHitCatchCondition> {};
class DHitCatchMotion_Tough_GroundTBL : public ListTable<DHitCatchMotion_Tough_GroundTBL, DHitCatchCondition> {};
class DHitCatchMotion_Tough_WaistTBL : public ListTable<DHitCatchMotion_Tough_WaistTBL, DHitCatchCondition> {};
class DHitCatchMotion_Tough_HeightTBL : public ListTable<DHitCatchMotion_Tough_HeightTBL, DHitCatchCondition> {};
class DHitCatchMotion_Dynamic_GroundTBL : public ListTable<DHitCatchMotion_Dynamic_GroundTBL, DHitCatchCondition> {};
class DHitCatchMotion_Line_DriveTBL : public ListTable<DHitCatchMotion_Line_DriveTBL, DHitCatchCondition> {};
class DHitCatchMotion_Fence_PlayTBL : public ListTable<DHitCatchMotion_Fence_PlayTBL, DHitCatchCondition> {};
