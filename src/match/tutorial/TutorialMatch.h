#pragma once
#include "facts/match/GameMode.h"

// The match in which a new player learns the game. The login and the lobby both offer it.
namespace TutorialMatch {
// Stops the music, describes the match in GameData and opens the loading page: the caller then loads the match scene.
// False, and logged, when the tables don't make two teams; nothing is changed then.
bool Prepare(Match::GameSubMode from, bool isDef = false);  // isDef: the user pitches
}  // namespace TutorialMatch
