#pragma once
#include "match/data/GameMode.h"
#include "match/flow/PlayModuleType.h"

namespace Match {
// The player's goals for one match: which kind of match they count in, and whether it is over.
class GameMission {
public:
    void Initialize(PlayType type, GameSubMode subMode) { *this = {type, subMode}; }

    PlayType playType = PlayType::None;
    GameSubMode gameSubMode{};
    bool existsPlayMissions = false;  // and they aren't locked
    bool isMatchEnd = false;
};
}  // namespace Match
