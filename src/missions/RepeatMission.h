#pragma once
#include <vector>

#include "foundation/timers/ExpireTimer.h"
#include "missions/MissionTables.h"

// The missions of the day, week and month, as the service deals them.
struct RepeatMission {
    struct Item {
        bool isAbleReceiveReward() const { return taskCount >= maxTaskCount && !isRewardReceived; }

        MissionRole role{};
        MissionTermType termType{};
        int uiSlotNum = 0;
        Row<MissionRepeatTBLData> missionTBLData;
        int taskCount = 0, maxTaskCount = 0;
        bool isRewardReceived = false;
    };

    std::vector<Item> missionList;  // of all terms that were looked at
    ExpireTimer dailyResetExpire;
    MissionTermType currSelectTermType = MissionTermType::Daily;
};
