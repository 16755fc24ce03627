#include "club/season/SeasonManager.h"

#include "club/season/tables/SeasonDefineTBL.h"
#include "foundation/app/DataCenter.h"
#include "match/data/DataManager.h"

static const bool filled = DataCenter::Inst::Fill<SeasonManager, &DataCenter::Inst::myClubSeasonMgr>("myClubSeasonMgr");

void SeasonManager::CleanUp() {
    Initialize();
    levelMgr.Clear();
    scheduleMgr.CleanUp();
    scheduleMgr.matchDataMgr->Destroy();
}

int SeasonManager::maxGameCount() const {
    return addGameCount + SeasonDefineTBL::GetData(SeasonDefineData::SeasonPlayerExpPossibleGameCount);
}
