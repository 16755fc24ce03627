/*
 * Registers PlatformAchievementTBL among the game's tables through the TABLE macro.
 */
#include "platform/sdk/PlatformAchievementTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlatformAchievementTBL)
