#pragma once
#include "facts/match/GameLoader.h"

namespace Match {
class GameManager;

// Takes up a game where it stands: once, on a match that was just built and loaded.
void TakeUpGame(const GameLoader& form, GameManager& gameMgr, bool isSimulation);
}  // namespace Match
