#pragma once
#include <string>

#include "runtime/object/Action.h"
#include "runtime/object/Stage.h"

namespace Match {
class DataManager;
}

// What it costs to leave a match, from the page that shows who meets whom to its last out.
namespace LeavingMatch {
int Question(const Match::DataManager& match);  // in the menu, where he may give it up

// Whichever way he leaves the game: nothing where the match is kept as it stands, or wouldn't count and hasn't begun.
std::string Cost(const Match::DataManager& match, bool hasBegun);
// The window; false while he is asked.
bool MayClose(const Match::DataManager& match, bool hasBegun = false, Action<> close = Stage::Quit);
}  // namespace LeavingMatch
