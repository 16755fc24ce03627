#include "missions/MissionManager.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add<MissionManager>("MissionManager");
