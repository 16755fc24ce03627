#pragma once
#include <map>

#include "foundation/Singleton.h"

// What the player has done of all missions.
class MissionManager : public Singleton<MissionManager> {
public:
    struct Growth {
        int count = 0;
        bool isClear = false, isReceiveReward = false;
    };

    void Initialize() { growths.clear(); }
    void Destroy() { growths.clear(); }

    void Setting_Growth(int seasonTID, int missionTID, int count, bool isClear, bool isReceiveReward) {
        growths[{seasonTID, missionTID}] = {count, isClear, isReceiveReward};
    }

private:
    std::map<std::pair<int, int>, Growth> growths;
};
