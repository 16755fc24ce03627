#pragma once
#include <optional>

#include "facts/missions/play/MissionDefineType.h"

namespace Match {
class GameManager;
}

// The goals for which a box score isn't enough.
namespace Match::MissionTerms {
// As the match stands. None for a goal that is counted play by play.
std::optional<int> Total(Mission::Play::MissionDefineType goal, const GameManager& gameMgr);
// At the end of a turn, while everybody still stands where it left him.
int InThisPlay(Mission::Play::MissionDefineType goal, const GameManager& gameMgr);
}  // namespace Match::MissionTerms
