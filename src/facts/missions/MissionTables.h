#pragma once
#include "facts/missions/MissionType.h"
#include "foundation/tables/Table.h"

struct MissionRepeatTBLData {
    int TID = 0;  // its slot too: below 256
    int titleID = 0, detailID = 0;
    MissionType missionType{};
    int missionTypeValue = 0;
    int countMin = 0, countMax = 0;
    MissionTermType missionTermType{};
    MissionRole missionRole{};
    int rewardTID = 0;
    int moveSceneNo = 0;

    COLUMNS(TID, titleID, detailID, missionType, missionTypeValue, countMin, countMax, missionTermType, missionRole,
            rewardTID, moveSceneNo)
};
// Missions that come again each day, week or month.
class MissionRepeatTBL : public KeyedTable<MissionRepeatTBL, MissionRepeatTBLData, &MissionRepeatTBLData::TID> {};

struct MissionRewardItem {
    int itemTID = 0;  // 0 is none
    int64_t itemCount = 0;

    COLUMNS(itemTID, itemCount)
};
struct MissionRepeatRewardTBLData {
    int TID = 0;
    std::array<MissionRewardItem, 2> items{};

    std::vector<MissionRewardItem> rewardItemList() const;  // without gaps

    COLUMNS(TID, items)
};
class MissionRepeatRewardTBL
    : public KeyedTable<MissionRepeatRewardTBL, MissionRepeatRewardTBLData, &MissionRepeatRewardTBLData::TID> {
public:
    static std::vector<MissionRewardItem> Of(int missionTID);  // of a repeated mission
};

struct MissionGrowGroupData {
    int tID = 0;
    int orderBy = 0;
    int titleID = 0, descID = 0;
    int onTimer = 0;
    std::string rescName_s, rescName_l;
    std::array<uint8_t, 4> uiColor{};

    COLUMNS(tID, orderBy, titleID, descID, onTimer, rescName_s, rescName_l, uiColor)
};
// The seasons of the missions that lead a new player through the game.
class MissionGrowGroupTBL : public KeyedTable<MissionGrowGroupTBL, MissionGrowGroupData, &MissionGrowGroupData::tID> {};

struct MissionGrowData {
    int tID = 0;
    int seasonTID = 0;
    int orderBy = 0;
    int titleID = 0, descID = 0;
    MissionType type{};
    int typeValue = 0;
    int count = 0;
    int rewardTID = 0;
    int sceneType = 0;
    std::string descResc;  // a picture of the folder Tutorial, or "-"

    int descKey() const { return tID + seasonTID; }

    COLUMNS(tID, seasonTID, orderBy, titleID, descID, type, typeValue, count, rewardTID, sceneType, descResc)
};
// One after another, as the file lists them.
class MissionGrowTBL : public GroupTable<MissionGrowTBL, MissionGrowData, &MissionGrowData::seasonTID> {
public:
    static Row<Data> GetData(int seasonTID, int tID);
};

struct MissionGrowRewardTBLData {
    int tID = 0;
    int itemTID = 0, itemCount = 0;
    int expType = 0, expValue = 0;

    COLUMNS(tID, itemTID, itemCount, expType, expValue)
};
class MissionGrowReward
    : public KeyedTable<MissionGrowReward, MissionGrowRewardTBLData, &MissionGrowRewardTBLData::tID> {};
