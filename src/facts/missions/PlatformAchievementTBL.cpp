#include "facts/missions/PlatformAchievementTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlatformAchievementTBL)
