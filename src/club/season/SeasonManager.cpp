#include "club/season/SeasonManager.h"

#include "foundation/app/DataCenter.h"

static const bool filled = DataCenter::Inst::Fill<SeasonManager, &DataCenter::Inst::myClubSeasonMgr>("myClubSeasonMgr");
