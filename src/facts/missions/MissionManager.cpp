#include "facts/missions/MissionManager.h"

#include "foundation/app/AppData.h"

static const bool missionAdded = AppData::Add<MissionManager>("MissionManager");

void MissionManager::Initialize() {
    playMissionMgr.Initialize();
    repeatedMission = {};
    growthMission.Load();
    achievement.Init();
    hof.Init();
}

void MissionManager::Destroy() {
    playMissionMgr = {};
    repeatedMission = {};
    growthMission = {};
    achievement = {};
    hof = {};
}
