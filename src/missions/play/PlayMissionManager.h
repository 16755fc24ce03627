#pragma once
#include <vector>

#include "missions/MissionItem.h"
#include "missions/play/PlayMissionTables.h"

struct PlayMissionItem : MissionItem {
    PlayMissionItem(const MissionPlayTBLData& data, int count, int targetCardUID = 0)
        : MissionItem{count, data.goalCount}, data(&data), targetCardUID(targetCardUID) {}

    Row<MissionPlayTBLData> data;
    int targetCardUID;  // of a player's mission
};

// The goals of one kind for one mode.
struct PlayMission {
    // Those that are its own, place by place: an empty one is taken, the same mission gets the count, another stays.
    void SetItems(const std::vector<PlayMissionItem>& told);

    Mission::Play::MissionType missionType;
    Mission::Play::ContentsType contentsType;
    std::vector<PlayMissionItem> items;
};

// The goals of a club's next matches.
class PlayMissionManager {
public:
    void Initialize();
    bool lockPlayMission() const;  // the tables have no place for any
    void SetItems(const std::vector<PlayMissionItem>& items);

    std::vector<PlayMission> missionList;
    bool isMatchEndFlag = false;  // what is cleared is claimed with the next answer
};
