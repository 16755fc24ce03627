#pragma once
#include "cards/records/GameSituationType.h"

namespace Match {
class GameForceSystem;
class Player;

// Dictates the next pitch, and what comes of it, so that the at-bat ends like that. Only home runs, walks, hit batters
// and strikeouts surely do. All else is put in play: as a liner, a fly or a grounder, which the fielders may yet catch
// or miss.
void ForceAtBat(GameForceSystem& force, GameSituationType ending, const Player& pitcher, const Player& batter);
}  // namespace Match
