#pragma once
#include "facts/missions/play/MissionDefineType.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

namespace Mission::Play {
ENUM(MissionType, None, Team, Record, Player)
ENUM(ContentsType, None, MyClubVersusAction = 10, MyClubSeason)

namespace Utility {
// As packets name it.
constexpr uint8_t ContentsTypeToGameType(ContentsType contentsType) {
    if (contentsType == ContentsType::MyClubVersusAction) return 3;
    return contentsType == ContentsType::MyClubSeason ? 6 : 0;
}
}  // namespace Utility
}  // namespace Mission::Play

struct MissionPlayTBLData {
    auto trigger() const { return Mission::Play::MissionDefineType(triggerMissionDefineType); }
    auto goal() const { return Mission::Play::MissionDefineType(goalMissionType); }

    int tID = 0;
    Mission::Play::ContentsType contentsType{};
    Mission::Play::MissionType missionType{};
    int positionGroup = 0;  // of a player's mission: 1 pitches, 2 bats
    int inning = 0;         // 0 is any
    int triggerMissionDefineType = 0, triggerMissionValue = 0, triggerCount = 0;
    int goalMissionType = 0, goalMissionValue = 0, goalCount = 0;
    int priority = 0;
    int rewardTID = 0;
    int missionTitleTID = 0, missionDescTID = 0, missionSubDescTID = 0;
    int leastInnings = 0;  // a shorter match doesn't ask for it

    COLUMNS(tID, contentsType, missionType, positionGroup, inning, triggerMissionDefineType, triggerMissionValue,
            triggerCount, goalMissionType, goalMissionValue, goalCount, priority, rewardTID, missionTitleTID,
            missionDescTID, missionSubDescTID, leastInnings)
};

// Goals for a club's next match.
class MissionPlayTBL : public KeyedTable<MissionPlayTBL, MissionPlayTBLData, &MissionPlayTBLData::tID> {};

struct MissionPlayRewardTBLData {
    int tID = 0;
    int itemTID = 0, itemCount = 0;

    COLUMNS(tID, itemTID, itemCount)
};

class MissionPlayRewardTBL
    : public KeyedTable<MissionPlayRewardTBL, MissionPlayRewardTBLData, &MissionPlayRewardTBLData::tID> {};

struct MissionDefineData {
    int MissionIcon_Notice_Time_Setting = 0, MissionIcon_Notice_Count_Setting = 0,
        MissionIcon_Notice_Effect_Setting = 0;
    int DailyMissionSubCount = 0;
    int PlayerPlayMissionCount = 0, RecordPlayMissionCount = 0, TeamPlayMissionCount = 0;

    COLUMNS(MissionIcon_Notice_Time_Setting, MissionIcon_Notice_Count_Setting, MissionIcon_Notice_Effect_Setting,
            DailyMissionSubCount, Skip(2), PlayerPlayMissionCount, RecordPlayMissionCount, TeamPlayMissionCount)
};

// What holds for all missions, in one line.
class MissionEffectDefineTBL : public ListTable<MissionEffectDefineTBL, MissionDefineData> {
public:
    MissionEffectDefineTBL() : ListTable("MissionDefine") {}

    static size_t dailySubCount();                                // so many missions a day has beside its main one
    static size_t GetSlotCount(Mission::Play::MissionType type);  // so many of a kind are set for one match
};
