#include "foundation/tables/TableRegister.h"
#include "replay/HLDefineTBL.h"
#include "replay/HLSceneTables.h"

TABLE(HLDefineTBL)
TABLE(HLSceneRecordTBL)
TABLE(HLSceneSituationTBL)
TABLE(HLSceneScoreGapTBL)
