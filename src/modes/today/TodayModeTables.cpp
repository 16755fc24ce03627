#include "modes/today/TodayModeTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(TodayModeDefineTBL)
TABLE(TodayModeLivePredictRewardTBL)
TABLE(TodayModeLivePredictTeamLineUpTBL)
