#pragma once
#include "facts/match/DataManager.h"

namespace Match {
// A duel of the derby with nothing at stake, for tools, tests and walks: the strongest men of the two clubs of that
// seed, and the user bats for the visitors.
Shared<DataManager> DescribeDerbyTrial(uint64_t seed);
}  // namespace Match
