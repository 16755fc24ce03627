#pragma once
#include <map>

#include "foundation/Singleton.h"
#include "missions/Achievement.h"
#include "missions/Hof.h"
#include "missions/RepeatMission.h"

// What the player has done of all missions.
class MissionManager : public Singleton<MissionManager> {
public:
    struct Growth {
        int count = 0;
        bool isClear = false, isReceiveReward = false;
    };

    void Initialize();
    void Destroy() { Initialize(); }

    void Setting_Growth(int seasonTID, int missionTID, int count, bool isClear, bool isReceiveReward) {
        growths[{seasonTID, missionTID}] = {count, isClear, isReceiveReward};
    }
    bool IsRewardGrowth(int seasonTID, int missionTID) const;  // is there something to take?

    RepeatMission repeatedMission;
    Achievement achievement;
    Hof hof;

private:
    std::map<std::pair<int, int>, Growth> growths;
};
