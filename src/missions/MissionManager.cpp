#include "missions/MissionManager.h"

#include "foundation/app/AppData.h"

static const bool added = AppData::Add<MissionManager>("MissionManager");

void MissionManager::Initialize() {
    repeatedMission = {};
    achievement = {};
    hof = {};
    growths.clear();
}

bool MissionManager::IsRewardGrowth(int seasonTID, int missionTID) const {
    auto found = growths.find({seasonTID, missionTID});
    return found != growths.end() && found->second.isClear && !found->second.isReceiveReward;
}
