#pragma once
#include "match/data/Player.h"

namespace Match {
// One side of a match that is being played.
class Team {
public:
    Shared<Player> curBatter;
    Shared<Player> pitcher;
};
}  // namespace Match
