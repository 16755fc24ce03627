#pragma once
#include "match/data/Team.h"

// The match that is being played. Without one, everything here is empty.
namespace Match::Instance {
inline Shared<Team> attackTeam, defenseTeam;
inline bool isPaused = false;  // its cameras stand still too
}
