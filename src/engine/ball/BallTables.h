#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(BallPhysicsConstantsType, BallSpeedDecreasePer10ThousandSec, BallBounce_Min_Power, BallBounce_Max_Power,
     BallFirstBounce_XAngle_Correction, BallAfterFirstBounce_XAngle_Correction, Bound_Curve_Steepness,
     ThrowBallSpeedDecrease, Max)

// The air's drag, and what a bounce leaves of a ball.
class BallPhysicsConstantsTBL : public DefineTable<BallPhysicsConstantsTBL, BallPhysicsConstantsType, float> {};

// "Speed" is the force of the hit.
ENUM(SliceBattedBallData, SLICE_BALL_BASE_ANGLE, BATTING_LH_ANGLE_MAX, BATTING_LH_ANGLE_BASE, BATTING_LH_ANGLE_MIN,
     BATTING_LH_ANGLE_MAX_RATIO, BATTING_LH_ANGLE_BASE_RATIO, BATTING_LH_ANGLE_MIN_RATIO, BATTING_PULL_ANGLE,
     BATTING_LR_ANGLE_BASE, BATTING_PUSH_ANGLE, BATTING_PULL_ANGLE_RATIO, BATTING_LR_ANGLE_BASE_RATIO,
     BATTING_PUSH_ANGLE_RATIO, BATTING_SPEED_MAX, BATTING_SPEED_BASE, BATTING_SPEED_MIN, BATTING_SPEED_MAX_RATIO,
     BATTING_SPEED_BASE_RATIO, BATTING_SPEED_MIN_RATIO, BATTING_ANGLE_POINT1_MAX_SPEED, BATTING_ANGLE_POINT1_MIN_SPEED,
     BATTING_ANGLE_POINT1_RATIO, BATTING_ANGLE_POINT2_MAX_SPEED, BATTING_ANGLE_POINT2_MIN_SPEED,
     BATTING_ANGLE_POINT2_RATIO, BATTING_ANGLE_POINT3_MAX_SPEED, BATTING_ANGLE_POINT3_MIN_SPEED,
     BATTING_ANGLE_POINT3_RATIO, Max)

struct SliceBattedBallRow {
    std::array<float, size_t(SliceBattedBallData::Max)> values{};

    COLUMNS(values)
};

// How much a batted ball curves, and from when on. It has one row.
class SliceBattedBallTBL : public ListTable<SliceBattedBallTBL, SliceBattedBallRow> {
public:
    static float GetData(SliceBattedBallData type) {
        auto rows = GetDatas();
        return rows.empty() || type >= SliceBattedBallData::Max ? 0 : rows[0].values[+type];
    }
};
