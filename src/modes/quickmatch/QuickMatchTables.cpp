#include "foundation/tables/TableRegister.h"
#include "modes/quickmatch/QuickMatchTeamTables.h"

TABLE(QuickMatchTeamLineupTBL)
TABLE(QuickMatchPlayerinfoTBL)
TABLE(QuickMatchTeamDeckTBL)
