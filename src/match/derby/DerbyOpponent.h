#pragma once

namespace Match {
class GameManager;
class HRDerby;

// Puts the user's opponent of that round into the home side's order. False when he has none.
bool AdjustAIPlayer(HRDerby& derby, GameManager* gameMgr, int noRound);
}  // namespace Match
