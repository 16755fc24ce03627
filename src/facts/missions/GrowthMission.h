#pragma once
#include <string>
#include <vector>

#include "runtime/base/Enum.h"
#include "runtime/object/Shared.h"
#include "runtime/object/Signal.h"

struct MissionGrowData;
struct MissionGrowGroupData;
struct MissionGrowRewardTBLData;

namespace Mission::Growth {
constexpr int contentsID = 90050200;

ENUM(GrowthState, Lock, Doing, Reward, Complete)

struct GrowthBase {
    void Setting(int newCount, bool isReceiveReward);
    bool isCurrent() const { return state == GrowthState::Doing || state == GrowthState::Reward; }
    Row<MissionGrowRewardTBLData> reward() const;

    Row<MissionGrowData> mission;
    GrowthState state = GrowthState::Lock;
    int count = 0;
};

// Missions that are done one after another.
struct GrowthSeason {
    explicit GrowthSeason(const MissionGrowGroupData& season);

    // The service only tells of the mission that the player has come to: those before it are done.
    void Setting(int missionTID, int count, bool isReceiveReward);
    const GrowthBase* FindDoingBase() const;  // none in an empty season

    Row<MissionGrowGroupData> tblData;
    std::vector<GrowthBase> lst;
    bool isSeasonClear = false;
};

// The missions that lead a new player through the game, and how far he has come.
class GrowthMission {
public:
    static inline Signal changed;

    void Load();  // as on his first day
    void Setting(int seasonTID, int missionTID, int count, bool isReceiveReward);
    void CheckClear();
    const GrowthBase* GetDoingMission(int seasonTID) const;
    bool IsReward(int seasonTID, int tID) const;  // he has come to it, and there is something to take
    bool IsNotice(int seasonTID) const;           // a reward waits in that season
    int GetDoingNo(int seasonTID) const;          // the number of the step that he has come to

    const GrowthSeason* Find(int seasonTID) const;
    const GrowthSeason* FindByOrderBy(int orderBy) const;
    const GrowthSeason* FindNotClearSeason() const;  // the first
    int FindClearSeasonCount() const;

    std::vector<GrowthSeason> Missions;
    bool isAllClear = false;
    bool isFollowed = false;  // the player is where a mission has sent him
};

namespace Utility {
std::string GetGrowthNoString(const MissionGrowData& mission);
std::string GetGrowthNameString(const MissionGrowData& mission);
std::string GetGrowthNumNameString(const MissionGrowData& mission);  // its number and its name
}  // namespace Utility
}  // namespace Mission::Growth
