#pragma once
#include "cards/RosterType.h"

namespace QuickMatch {
struct Team;

void TireStarters(Team& team);  // by the pitches that its match begins with; all others are fresh

// Changes to a side's lineup, for this match only. False, and nothing has changed, when its roster refuses. On a club's
// side the coach, the uniform, the patch and the decks count for those who play afterwards, and for where they play.
bool SwapPlayer(Team& team, int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster);
bool SwapPosition(Team& team, int srcUID, int dstUID);
}  // namespace QuickMatch
