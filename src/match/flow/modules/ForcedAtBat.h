#pragma once
#include "cards/records/GameSituationType.h"

namespace Match {
class GameForceSystem;
class Player;

// Dictates the next pitch, and what comes of it, so that the at-bat ends like that. Only home runs, walks, hit batters
// and strikeouts surely do; two may be made on a grounder that was meant for it. All else takes its own course.
void ForceAtBat(GameForceSystem& force, GameSituationType ending, const Player& pitcher, const Player& batter);
}  // namespace Match
