#pragma once
#include "facts/match/GameResult.h"

namespace Match {
class GameManager;

void GatherResult(const GameManager& gameMgr, GameResult& result);  // of a match that is over
}  // namespace Match
