#pragma once
#include <vector>

#include "missions/AchievementTables.h"
#include "missions/MissionItem.h"
#include "net/wire/Fields.h"

// How far the player is on the long ways.
class Achievement {
public:
    // One step of a way.
    struct Item : MissionItem {
        explicit Item(const AchievementTBLData& step) : MissionItem(0, step.countMax), tblData(&step) {}

        Row<AchievementTBLData> tblData;
    };

    struct ItemPacket {
        int32_t achievementGroup = 0;
        uint8_t rewardStep = 0;  // steps that were paid
        int32_t clearCount = 0;
        WIRE(achievementGroup, rewardStep, clearCount)
    };
    struct AchievementInfo {
        int32_t group = 0;
        uint8_t step = 0;
        WIRE(group, step)
    };
    struct RewardSerialize {
        std::vector<AchievementInfo> lstAchievementInfo;
        WIRE(lstAchievementInfo)
    };
    struct RewardPacket {
        struct RewardInfo {
            int32_t rewardItemTID = 0;
            int64_t rewardItemCount = 0;
            WIRE(rewardItemTID, rewardItemCount)
        };
        std::vector<AchievementInfo> lstAchievementInfo;
        std::vector<RewardInfo> lstRewardInfo;
        WIRE(lstAchievementInfo, lstRewardInfo)
    };

    void Init();
    void SetItems(const std::vector<ItemPacket>& list);
    void CompleteAchievement(const RewardPacket& paid);  // and tells the player what he got
    Item* FindItem(int group, int clearStep);

    std::vector<Item> lstItem;
};
