#pragma once
#include "engine/core/EngineTypes.h"
#include "match/presentation/direction/IngameDirectionType.h"

namespace Match {
// Tells the match between its plays, in cuts.
class GameDirection {
public:
    // The position names whom a cut is about, where its rows don't.
    void PlayDirection(IngameDirectionType type, E_PLAYER_POSITION position = TOTAL) { curDirectionType = type; }
    void Clear() { *this = {}; }
    void Update() {}

    IngameDirectionType curDirectionType = IngameDirectionType::None;
    float directionTime = 0;
};
}  // namespace Match
