#pragma once
#include "facts/quickmatch/QuickMatchInfo.h"

// How the player set up his last match against the computer: the next one begins with the same length, side and clubs.
// The room of two players keeps his club too. It stays on this machine.
namespace QuickMatch::LastChoices {
void Keep(const MatchInfo& match);
void KeepMyClub(const TeamSetInfo& mine);
// The clubs come before the match is described; what there no longer is stays as it was drawn.
void ApplyMyClub(TeamSetInfo& mine);
void ApplyOpponent(TeamSetInfo& opponent);
void ApplyLengthAndSide(MatchInfo& match);
}  // namespace QuickMatch::LastChoices
