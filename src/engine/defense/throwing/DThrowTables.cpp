#include "engine/defense/throwing/DThrowTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(DThrowMotionInfoTBL)
TABLE(DThrowMotionConditionTBL)
TABLE(DThrowCatchMotionInfoTBL)
TABLE(DThrowCatchMotionConditionTBL)
TABLE(DTagCastMotionInfoTBL)
TABLE(DTagCastMotionConditionTBL)
