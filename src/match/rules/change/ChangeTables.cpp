#include "match/rules/change/ChangeTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(PitcherChangePointTBL)
TABLE(BatterChangePointTBL)
TABLE(DefenderChangePointTBL)
TABLE(RunnerChangePointTBL)
TABLE(PitcherChangeConditionTBL)
TABLE(BatterChangeConditionTBL)
TABLE(DefenderChangeConditionTBL)
TABLE(RunnerChangeConditionTBL)
