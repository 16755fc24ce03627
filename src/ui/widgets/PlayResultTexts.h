#pragma once
#include <string>

#include "cards/records/GameSituationType.h"

// What became of a plate appearance, or of a runner.
namespace Unit::Utility {
std::string GetResultShortString(Match::GameSituationType res);        // "SF"
std::string GetResultFromSituationType(Match::GameSituationType res);  // "Sacrifice fly"
// With the runs it brought, or how many scored on a home run: "Sacrifice fly (1 RBI)", "Grand slam".
std::string GetResultFromSituationType(Match::GameSituationType res, int extraValue);
}  // namespace Unit::Utility
