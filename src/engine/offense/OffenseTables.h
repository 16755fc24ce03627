#pragma once
#include "engine/offense/OffenseTypes.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Math.h"

ENUM(OffenseConst, HitExpectDistance, HomeRunExpectDistance, GroundBallEnableTime, FlyBallEnableTime,
     AccelRunRotateValue, NetworkTimeCalibValue, AIOverrunCheckFadeTime, Base1OutForceMotionDist,
     DefaultBazierSectionCount, DefaultLinearPathBlend, ReturnRunPreventPercent, FastReturnFlyCatchTime, RoundingRisk,
     Max)
ENUM(RunnerMotionConstType, RunnerTurningTime, CeremonyExtraTime, HoldStandingDistance, HoldSlidingCalibDist,
     HoldTurnCalibDist, HoldStandCalibDist, SecondLeadNormalDist, SecondLeadNormalTime, SecondLeadFakeDist,
     SecondLeadFakeTime, SecondLeadSlowDist, SecondLeadSlowTime, HomeInPointingTime, RunnerTagUpDist, Max)

class OffenseConstTBL : public DefineTable<OffenseConstTBL, OffenseConst, float> {};
class RunnerMotionConstTBL : public DefineTable<RunnerMotionConstTBL, RunnerMotionConstType, float> {};

// What a runner's body does as a state begins.
struct REventMotionData {
    static constexpr int anyVariant = -1;

    int index = 0;
    REventMotion state = REventMotion::None;
    int motionType = anyVariant;
    int param1 = 0, param2 = 0;  // for the animator
    float motionTime = 0;        // by which the state outlasts its move

    COLUMNS(index, state, motionType, param1, param2, motionTime)
};

class RunnerEventMotionTBL : public ListTable<RunnerEventMotionTBL, REventMotionData> {
public:
    RunnerEventMotionTBL() : ListTable("REventMotionData") {}
};

ENUM(REACH_ACT_CHECK_TYPE, DISTANCE, TIME)

// How he arrives at a base.
struct RReachMotionData {
    RReachMotion motionName = RReachMotion::None;
    int index = 0;
    int param1 = 0, param2 = 0;  // for the animator; the second is the motion's number
    REACH_ACT_CHECK_TYPE actCheckType = REACH_ACT_CHECK_TYPE::TIME;
    float actValue = 0;     // it begins that many metres or seconds before the base
    float motionValue = 0;  // the last seconds (by DISTANCE) or metres (by TIME) are the motion's, not the path's

    COLUMNS(motionName, index, param1, param2, actCheckType, actValue, motionValue)

    float CalcPlayTime(float reachTime, float runnerSpeed) const {
        return reachTime - (actCheckType == REACH_ACT_CHECK_TYPE::TIME ? actValue : actValue / runnerSpeed);
    }
};

class RunnerReachMotionTBL : public KeyedTable<RunnerReachMotionTBL, RReachMotionData, &RReachMotionData::motionName> {
public:
    RunnerReachMotionTBL() : KeyedTable("RReachMotionData") {}

    static Row<RReachMotionData> GetData(RReachMotion motion);
    static float GetMotionActValue(RReachMotion motion);  // -1 without a row
    static float GetMotionValue(RReachMotion motion);     // 0 without a row
};

ENUM(runPathType, Infield, Infield2OutField, OutField, total)

// The way from one base to the next for a runner who swings out: a straight part, then a curve.
struct RunPathData {
    // A point as seen from the start: degrees off the straight line (outward is negative), and metres.
    struct Mark {
        float angle = 0, dist = 0;
    };

    runPathType type = runPathType::OutField;
    int stdBase = 0;           // where the runner began the play
    int sectionStartBase = 0;  // the base that he leaves
    Vec3 startPos{0}, endPos{0};
    Mark curveMin, curveMax;    // what pulls the curve
    Mark linearMin, linearMax;  // the end of the straight part

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(type, stdBase, sectionStartBase, startPos.x, startPos.y, startPos.z, endPos.x, endPos.y, endPos.z);
        for (Mark* mark : {&curveMin, &linearMin, &curveMax, &linearMax}) cells.Read(mark->angle, mark->dist);
    }
};

class RunPathTBL : public ListTable<RunPathTBL, RunPathData> {};
