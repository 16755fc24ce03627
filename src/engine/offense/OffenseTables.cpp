/*
 * Registers the offense's tables and looks up reach motions, giving a fixed default where a motion
 * has no row.
 */
#include "engine/offense/OffenseTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(OffenseConstTBL)
TABLE(RunnerMotionConstTBL)
TABLE(RunnerEventMotionTBL)
TABLE(RunnerReachMotionTBL)
TABLE(RunPathTBL)

Row<RReachMotionData> RunnerReachMotionTBL::GetData(RReachMotion motion) {
    // None is never looked up; its empty row sends both getters below to their defaults.
    return motion == RReachMotion::None ? Row<RReachMotionData>() : KeyedTable::GetData(+motion);
}

float RunnerReachMotionTBL::GetMotionActValue(RReachMotion motion) {
    auto row = GetData(motion);
    return row ? row->actValue : -1;
}

float RunnerReachMotionTBL::GetMotionValue(RReachMotion motion) {
    auto row = GetData(motion);
    return row ? row->motionValue : 0;
}
