#pragma once
#include "engine/defense/MotionCondition.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// How a thrower turns during his motion. The angles are mirrored for a left-hander.
ENUM(THROW_ROTATE_TYPE, None, ToTarget, Plus90, Minus90, FromTarget, Plus45, Minus45)

struct DThrowMotionInfo {
    int ParameterValue = 0;  // the animator's ThrowType
    float MotionTime = 0;    // until the release
    float DelayTime = 0;     // he is busy that long after it
    float BeforeDelay = 0;   // he needs that long before he can begin
    THROW_ROTATE_TYPE RotateType{};
    float RotateStartDelay = 0, RotateTime = 0;  // a negative time: until just before the release
    bool IsAttachBall = false, IsGloveThrow = false;

    COLUMNS(ParameterValue, Skip(1), MotionTime, DelayTime, BeforeDelay, RotateType, RotateStartDelay, RotateTime,
            IfOne{IsAttachBall}, IfOne{IsGloveThrow})
};

class DThrowMotionInfoTBL
    : public KeyedTable<DThrowMotionInfoTBL, DThrowMotionInfo, &DThrowMotionInfo::ParameterValue> {
public:
    static constexpr int usual = 1;
};

ENUM(ROUNDING_THROW_MOTION, RE_ROUNDING = 50003, BASE1_ROUNDING1, BASE1_ROUNDING2, BASE1_ROUNDING3, BASE1_ROUNDING4,
     BASE1_ROUNDING5, FLY_CATCH_ROUNDING_TEMP, OF_RUN_ROUNDING_1 = 50101, OF_RUN_ROUNDING_2, OF_RUN_ROUNDING_3,
     OF_RUN_ROUNDING_4, OF_ROUNDING_5, OF_ROUNDING_6, OF_ROUNDING_7)

// A yes-or-no condition asks for yes with the parameter 1. Distances are metres.
ENUM(THROW_CONDITION_TYPE, None, Front, Back, ForeHand, BackHand, InFielder, DistMin, DistMax, TargetBase, Attribute,
     CatchMotion, ThrowType, CatchRun, Base1, Base2, Base3, BaseH, Random, ThrowCatchType, HitCatchType, MinAngle,
     MaxAngle, IsLeftHand, RunnerRemainTime, OnHitCatch, Max)
// The parameters of the condition ThrowType.
ENUM(THROW_CONDITION_THROW_TYPE, Normal, Run_Throw, Toss, Hold_RightPitcher, Hold_LeftPitcher, Catcher_Steal,
     Diving_Throw, Diving_Toss, Easy_TO_1B_3B_SS, Easy_TO_1B_Common, Easy_TO_1B_P_2B, Outfielder_Delay_Cancel,
     Catcher_NotOut_L, Catcher_NotOut_R)

struct DThrowCondition : MotionCondition<THROW_CONDITION_TYPE> {
    int DoubleStepID = 0;  // the same motion with one more step

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(Index, Result, DoubleStepID);
        ReadConditions(cells);
    }
};

// The first row that fits is taken.
class DThrowMotionConditionTBL : public ListTable<DThrowMotionConditionTBL, DThrowCondition> {};

// How a throw is aimed anew so that it meets the glove of a receiving motion.
ENUM(THROW_AIM_TYPE, None, BesideTarget, AtHeight, BesideReceiver)

struct DThrowCatchMotionInfo {
    int ParameterValue = 0;                  // the animator's ThrowCatchType
    float MotionTime = 0;                    // until the catch
    float DelayTime = 0, EndMotionTime = 0;  // after it: until he can act, and until the motion is over
    bool AttachToHand = false, CatchPosAdjust = false;
    float XAdjust = 0, YAdjust = 0, ZAdjust = 0;  // the glove: to his side, above the ground, ahead of him
    THROW_AIM_TYPE AdjustCalcType{};
    bool End_RotationToMound = false;

    COLUMNS(ParameterValue, Skip(1), MotionTime, DelayTime, EndMotionTime, IfOne{AttachToHand}, IfOne{CatchPosAdjust},
            XAdjust, YAdjust, ZAdjust, AdjustCalcType, IfOne{End_RotationToMound})
};

class DThrowCatchMotionInfoTBL
    : public KeyedTable<DThrowCatchMotionInfoTBL, DThrowCatchMotionInfo, &DThrowCatchMotionInfo::ParameterValue> {
public:
    static constexpr int usual = 1, fallback = 2;
};

ENUM(THROW_CATCH_NO_TBL_PARAM, Rounding = 1001, CatchMiss = 2001, CatchMiss_1B)

// Times are milliseconds, heights centimetres.
ENUM(THROW_CATCH_CONDITION_TYPE, None, Front, Back, ForeHand, BackHand, Attribute, MinCatchTime, OnBaseCatch,
     RunnerReachRemainTimeMax, HeightMin, HeightMax, RunCatch, Relay, TagReadyCatch, DoublePlay2B, Base1Front,
     Base1Back, Base, OriginalFeetBackCatch, WideFront, TossCatch, BackBackHand, OnlyBatter1B, HoldMoveCatch, LeftHand,
     CatchMiss, BangBangPlayAtHome, NotOutCatch, Random, Max)

struct DThrowCatchMotionCondition : MotionCondition<THROW_CATCH_CONDITION_TYPE> {
    int Priority = 0;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(Index, Result, Priority);
        ReadConditions(cells);
    }
};

// Chance picks among the fitting rows of the lowest priority.
class DThrowCatchMotionConditionTBL : public ListTable<DThrowCatchMotionConditionTBL, DThrowCatchMotionCondition> {};

struct DTagCastMotionInfo {
    int ParameterValue = 0;  // the animator's TagType
    float MotionTime = 0;    // until he is ready
    float DelayTime = 0;     // from the swipe to the touch
    float MotionEndTime = 0;
    bool IncludeActionMotion = false;  // he doesn't wait for the runner

    COLUMNS(ParameterValue, Skip(1), MotionTime, DelayTime, MotionEndTime, IfOne{IncludeActionMotion})
};

class DTagCastMotionInfoTBL
    : public KeyedTable<DTagCastMotionInfoTBL, DTagCastMotionInfo, &DTagCastMotionInfo::ParameterValue> {
public:
    static constexpr int usual = 1;
};

ENUM(TAG_CAST_CONDITION_TYPE, None, ForeHand, Front, BackHand, HeightMin, HeightMax, LeftHand, Hold1B, Hold2B, Hold3B,
     HomeBase, ThrowCatchMotion, Max)
using DTagCastMotionCondition = MotionCondition<TAG_CAST_CONDITION_TYPE>;

// The first row that fits is taken.
class DTagCastMotionConditionTBL : public ListTable<DTagCastMotionConditionTBL, DTagCastMotionCondition> {};
