/*
 * Registers the tables of the match's limits and speeds.
 */
#include "facts/match/FlowTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(IngameCommonTBL)
TABLE(GameSpeedTBL)
