#pragma once
#include "facts/ladder/LadderType.h"

namespace MyClub {
// Makes the next match that places the club on that ladder: against a team of the computer, and known to nobody but the
// game. It becomes the match that is played next. False when it can't be made.
bool SetPlacementMatch(LadderType type);
}  // namespace MyClub
