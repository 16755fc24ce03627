#include "cards/tables/ConditionTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlayerConditionTBL)
TABLE(ConditionCommonDefineTBL)
TABLE(ConditionBuffTBL)
