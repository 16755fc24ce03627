#include "facts/season/tables/SeasonRewardTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(SeasonResultGameTBL)
TABLE(SeasonGameRewardTBL)
TABLE(SeasonPennantRaceRewardTBL)
TABLE(SeasonPostSeasonRewardTBL)
TABLE(SeasonWinFirstRewardTBL)
TABLE(SeasonPlayerRewardTBL)
