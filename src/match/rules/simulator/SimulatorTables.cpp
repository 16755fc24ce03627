#include "match/rules/simulator/SimulatorTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(AISimulationDataTBL)
TABLE(HighlightDefineTBL)
