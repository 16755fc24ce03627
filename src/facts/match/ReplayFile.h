#pragma once
#include <string>

#include "facts/match/GameMode.h"

// Where the plays of a match are kept until it ends.
namespace ReplayStream {
std::string FilePath(Match::GameMode mode, Match::GameSubMode subMode);
bool IsFile(Match::GameMode mode, Match::GameSubMode subMode);
}  // namespace ReplayStream
