#pragma once
#include "facts/missions/Achievement.h"
#include "facts/missions/GrowthMission.h"
#include "facts/missions/Hof.h"
#include "facts/missions/RepeatMission.h"
#include "facts/missions/play/PlayMissionManager.h"
#include "foundation/Singleton.h"

// What the player has done of all missions.
class MissionManager : public Singleton<MissionManager> {
public:
    void Initialize();  // all that the tables hold, and nothing done yet
    void Destroy();

    bool IsRewardGrowth(int seasonTID, int tID) const { return growthMission.IsReward(seasonTID, tID); }
    const Mission::Growth::GrowthBase* GetGrowthDoing(int seasonTID) const {
        return growthMission.GetDoingMission(seasonTID);
    }

    PlayMissionManager playMissionMgr;
    RepeatMission repeatedMission;
    Mission::Growth::GrowthMission growthMission;
    Achievement achievement;
    Hof hof;
};
