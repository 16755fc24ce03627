/*
 * Changes a mode's uniform only to one already added; otherwise nothing changes.
 */
#include "facts/match/Uniform.h"

#include <algorithm>

bool User::Uniform::SetCurrent(Match::GameMode gameMode, int TID) {
    if (std::ranges::find(TIDs, TID) == TIDs.end()) return false;
    currentTID[size_t(gameMode)] = TID;
    return true;
}
