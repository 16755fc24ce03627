#include "platform/PlatformAchievementTBL.h"

#include "foundation/tables/TableRegister.h"
#include "platform/TPSDK.h"

TABLE(PlatformAchievementTBL)

void PlatformAchievementTBL::Unlock(int mission) {
    if (auto achievement = GetData(mission)) TPSDK::UnlockAchievement(achievement->googlePlayCode);
}
