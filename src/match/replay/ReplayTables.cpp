#include "foundation/tables/TableRegister.h"
#include "match/replay/HLDefineTBL.h"
#include "match/replay/HLSceneTables.h"

TABLE(HLDefineTBL)
TABLE(HLSceneRecordTBL)
TABLE(HLSceneSituationTBL)
TABLE(HLSceneScoreGapTBL)
