#include "facts/season/SeasonManager.h"

#include "facts/match/DataManager.h"
#include "facts/season/SeasonRewardRules.h"
#include "foundation/app/DataCenter.h"

static const bool seasonFilled =
    DataCenter::Inst::Fill<SeasonManager, &DataCenter::Inst::myClubSeasonMgr>("myClubSeasonMgr");

void SeasonManager::CleanUp() {
    Initialize();
    levelMgr.Clear();
    scheduleMgr.CleanUp();
    scheduleMgr.matchDataMgr->Destroy();
}

int SeasonManager::maxGameCount() const { return MyClub::Utility::GamesThatPay(addGameCount); }
