#pragma once
#include "cards/records/GameSituationType.h"

namespace Match {
class GameForceSystem;
class Player;

// Dictates the next pitch, and what comes of it, so that the at-bat ends like that: a home run, a double play, a walk,
// a hit batter or a strikeout. All else is up to pitcher and batter.
void ForceAtBat(GameForceSystem& force, GameSituationType ending, const Player& pitcher, const Player& batter);
}  // namespace Match
