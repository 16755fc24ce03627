#include "facts/season/SeasonManager.h"

#include "facts/match/DataManager.h"
#include "facts/season/tables/SeasonDefineTBL.h"
#include "foundation/app/DataCenter.h"

static const bool seasonFilled = DataCenter::Inst::Fill<SeasonManager, &DataCenter::Inst::myClubSeasonMgr>("myClubSeasonMgr");

void SeasonManager::CleanUp() {
    Initialize();
    levelMgr.Clear();
    scheduleMgr.CleanUp();
    scheduleMgr.matchDataMgr->Destroy();
}

int SeasonManager::maxGameCount() const {
    return addGameCount + SeasonDefineTBL::GetData(SeasonDefineData::SeasonPlayerExpPossibleGameCount);
}
