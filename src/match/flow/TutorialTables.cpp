/*
 * Registers the lineup and player tables of the tutorial match.
 */
#include "foundation/tables/TableRegister.h"
#include "match/flow/TutorialMatchTables.h"

TABLE(TutorialMatchTeamLineupTBL)
TABLE(TutorialMatchPlayerInfoTBL)
