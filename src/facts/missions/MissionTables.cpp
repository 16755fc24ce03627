#include "facts/missions/MissionTables.h"

#include <algorithm>

#include "facts/missions/AchievementTables.h"
#include "facts/missions/MissionResetTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(MissionRepeatTBL)
TABLE(MissionRepeatRewardTBL)
TABLE(MissionResetTBL)
TABLE(MissionGrowGroupTBL)
TABLE(MissionGrowTBL)
TABLE(MissionGrowReward)
TABLE(AchievementCategoryTBL)
TABLE(AchievementRewardTBL)
TABLE(AchievementTBL)
TABLE(MissionHofTBL)

std::vector<MissionRewardItem> MissionRepeatRewardTBLData::rewardItemList() const {
    std::vector<MissionRewardItem> list;
    for (auto& item : items)
        if (item.itemTID > 0 && item.itemCount > 0) list.push_back(item);
    return list;
}

std::vector<MissionRewardItem> MissionRepeatRewardTBL::Of(int missionTID) {
    auto mission = MissionRepeatTBL::GetData(missionTID);
    auto reward = mission ? GetData(mission->rewardTID) : nullptr;
    return reward ? reward->rewardItemList() : std::vector<MissionRewardItem>();
}

Row<MissionGrowData> MissionGrowTBL::GetData(int seasonTID, int tID) {
    for (auto& mission : GetDatas(seasonTID))
        if (mission.tID == tID) return &mission;
    return {};
}

Row<AchievementTBLData> AchievementTBL::GetData(int group, int step) {
    for (auto& achievement : GetDatas(group))
        if (achievement.step == step) return &achievement;
    return {};
}

Row<AchievementCategoryTBLData> AchievementCategoryTBL::GetParentData(int tid) {
    auto category = GetData(tid);
    return category ? GetData(category->parentTID) : nullptr;
}

std::vector<Row<AchievementCategoryTBLData>> AchievementCategoryTBL::GetChildren(int parentTID) {
    std::vector<Row<Data>> children;
    for (auto& category : GetDatas())
        if (category.parentTID == parentTID) children.push_back(&category);
    std::ranges::stable_sort(children, {}, [](auto& category) { return category->priority; });
    return children;
}
