#pragma once
#include <vector>

#include "facts/missions/play/PlayMissionItem.h"

// The goals of one kind for one mode.
struct PlayMission {
    void GenerateMissions();  // for its empty slots, as far as rows qualify
    // Those that are its own, slot by slot: an empty one is taken, the same mission gets the count, another stays.
    void SetItems(const std::vector<PlayMissionItem>& told);

    Mission::Play::MissionType missionType;
    Mission::Play::ContentsType contentsType;
    std::vector<PlayMissionItem> items;  // the slots that are taken
};

// The goals of a club's next matches.
class PlayMissionManager {
public:
    void Initialize();
    bool lockPlayMission() const;  // the tables have no place for any
    void SetItems(const std::vector<PlayMissionItem>& items);
    // None for a mode that has no goals.
    PlayMission* GetMission(Mission::Play::ContentsType contentsType, Mission::Play::MissionType missionType);
    PlayMissionItem* GetMissionItem(int tID, Mission::Play::ContentsType contentsType);

    std::vector<PlayMission> missionList;
    size_t answersBeforeClaim = 0;  // after a match: what is cleared is claimed with the last of them
};
