#pragma once
#include "facts/missions/MissionTables.h"

struct AchievementCategoryTBLData {
    int TID = 0;
    int type = 0;
    int titleID = 0;
    int priority = 0;
    int parentTID = 0;  // 0 for a page, whose tabs name it

    COLUMNS(TID, type, titleID, priority, parentTID)
};
class AchievementCategoryTBL
    : public KeyedTable<AchievementCategoryTBL, AchievementCategoryTBLData, &AchievementCategoryTBLData::TID> {
public:
    static Row<Data> GetParentData(int tid);
    static std::vector<Row<Data>> GetChildren(int parentTID);  // by their priority; the pages are those of 0
};

using AchievementRewardTBLData = MissionRepeatRewardTBLData;
class AchievementRewardTBL
    : public KeyedTable<AchievementRewardTBL, AchievementRewardTBLData, &AchievementRewardTBLData::TID> {};

struct AchievementTBLData {
    int TID = 0;
    int subCategoryTID = 0;
    int group = 0, step = 0;  // steps count from 1
    int titleID = 0, detailStringID = 0;
    MissionType type{};
    int typeValue = 0;
    int countMax = 0;
    int rewardTID = 0;
    int linkType = 0;

    COLUMNS(TID, subCategoryTID, group, step, titleID, detailStringID, type, typeValue, countMax, rewardTID, linkType)
};
// The long ways: each group has its steps, in their order.
class AchievementTBL : public GroupTable<AchievementTBL, AchievementTBLData, &AchievementTBLData::group> {
public:
    static Row<Data> GetData(int group, int step);
    static int GetMaxStep(int group) { return int(GetDatas(group).size()); }
};

struct MissionHofTBLData {
    int TID = 0;
    int subCategory = 0;
    MissionType achievementType{};
    int subType = 0;
    int descStringID = 0;
    int positionUiType = 0;

    COLUMNS(TID, subCategory, achievementType, subType, descStringID, positionUiType)
};
// The records of the hall of fame.
class MissionHofTBL : public GroupTable<MissionHofTBL, MissionHofTBLData, &MissionHofTBLData::subCategory> {};
