#pragma once
#include <vector>

#include "facts/match/GameMode.h"
#include "match/missions/InGameMission.h"

namespace Match {
// The player's goals in one match.
class GameMission {
public:
    void Init(GameSubMode subMode);  // with those that he has for that mode
    void Update(const GameManager& gameMgr, bool isMatchEnd);

    bool isUseMission() const { return !missions.empty(); }
    bool isShown() const;  // there are some, and they aren't locked

    std::vector<InGameMission> missions;
};
}  // namespace Match
