#pragma once
#include <deque>
#include <vector>

#include "cards/items/ItemUnit.h"
#include "facts/missions/MissionItem.h"
#include "facts/missions/MissionType.h"
#include "net/wire/Fields.h"
#include "runtime/object/Shared.h"
#include "runtime/object/Signal.h"

struct AchievementCategoryTBLData;
struct AchievementTBLData;

// The player's long ways: pages (roots) of tabs (branches) of groups, each a chain of steps.
class Achievement {
public:
    static inline Signal changed;

    // A step. That of a branch stands for its group's current step and carries the others.
    struct Item : MissionItem {
        void Set(const AchievementTBLData& row);  // nothing done of it, and not paid

        Row<AchievementTBLData> tblData;
        int step = 0;
        std::vector<Item*> lstSubItem;  // in the order of their steps
        Item* parent = nullptr;
    };
    struct Branch {
        bool IsExistsAchievements(MissionItem::State state) const;

        std::string title;
        std::vector<Item*> lstItem;
    };
    struct Root {
        std::vector<int> GetBranchIndexsWithExistsAchievements(MissionItem::State state) const;

        std::string title;
        std::vector<Branch> lstBranch;
    };
    struct ItemCount {
        int total = 0, clear = 0, complete = 0;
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

    Achievement() = default;
    Achievement& operator=(Achievement&&) = default;  // no copies: its items point at each other

    void Init();
    void SetItems(const std::vector<ItemPacket>& list);
    Item* FindItem(int group, int clearStep);
    // Those he is nearest to, of some kinds or of all: first what waits to be paid. Closed parts of the game have none.
    std::vector<Item*> Nearest(size_t most, const std::vector<MissionType>& kinds = {});
    ItemCount GetItemCount() const;

    // A step counts as paid from the moment its reward is asked for, so that it isn't asked for twice.
    void BeginClaim(Item& item);
    void CancelClaim();
    ItemUnits CompleteAchievement(const RewardPacket& paid);  // gives what he got

    std::vector<Root> lstRoot;
    std::deque<Item> lstItem;  // every step

private:
    Branch MakeBranch(const AchievementCategoryTBLData& category);
    Item& MakeGroup(int group);
    Item* FindGroup(int group);

    std::vector<Item*> claimed;
};
