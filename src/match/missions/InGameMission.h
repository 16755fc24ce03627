#pragma once
#include "match/missions/PlayerRecordTracker.h"

struct MissionPlayTBLData;
struct PlayMissionItem;
namespace Mission::Play {
struct BoxScore;
}

namespace Match {
class GameManager;

// A goal while its match runs. What it counts it passes on to its PlayMissionItem.
class InGameMission {
public:
    enum class eState { eDoing, eClear, eBreak };

    explicit InGameMission(const PlayMissionItem& item);
    void Checking(const GameManager& gameMgr, const Mission::Play::BoxScore& box);

    const MissionPlayTBLData* data;
    int count, maxCount;
    eState state;

private:
    eState ResultState(bool isMatchEnd) const;
    void CheckPlayer(const GameManager& gameMgr);
    void CheckClub(const GameManager& gameMgr, const Mission::Play::BoxScore& box);
    bool EscapesCrisis(const GameManager& gameMgr);
    void SetCount(int value);

    PlayerRecordTracker tracker;
    bool hasLooked = false;
    bool wasInCrisis = false;
};
}  // namespace Match
