#include "match/flow/FlowTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(IngameCommonTBL)
TABLE(GameSpeedTBL)
