#include "foundation/tables/TableRegister.h"
#include "match/tutorial/TutorialMatchTables.h"

TABLE(TutorialMatchTeamLineupTBL)
TABLE(TutorialMatchPlayerInfoTBL)
