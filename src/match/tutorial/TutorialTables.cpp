/*
 * Registers the two tables that the tutorial match uses.
 */
#include "facts/match/TutorialMatchTables.h"
#include "foundation/tables/TableRegister.h"

TABLE(TutorialMatchTeamLineupTBL)
TABLE(TutorialMatchPlayerInfoTBL)
