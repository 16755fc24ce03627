#pragma once
#include "facts/quickmatch/QuickMatchInfo.h"

// How the player set up his last match against the computer: the next one begins with the same length, side and clubs.
// It stays on this machine.
namespace QuickMatch::LastChoices {
void Keep(const MatchInfo& match);
// The clubs come before the match is described; what there no longer is stays as it was drawn.
void ApplyClubs(TeamSetInfo& mine, TeamSetInfo& opponent);
void ApplyLengthAndSide(MatchInfo& match);
}  // namespace QuickMatch::LastChoices
