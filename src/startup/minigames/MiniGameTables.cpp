#include "startup/minigames/MiniGameTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(MiniGameScenarioTBL)
TABLE(MiniGamePairCardTBL)
