/*
 * Registers PlatformAchievementTBL as a table, through the TABLE macro alone.
 */
#include "platform/PlatformAchievementTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlatformAchievementTBL)
