#pragma once
#include "facts/ladder/Ladders.h"

// The way from a ladder's lobby into a match and back.
namespace MyClub {
LadderInfo& LadderOfMatch();  // on which the present match is played

// The next match that places the club there: it is made, and what it is for is told first.
void EnterPlacementMatch(LadderType type);
void PlayLadderMatch();  // the one that stands ready
void GoToLadder();       // the lobby of the one that it was played on
}  // namespace MyClub
