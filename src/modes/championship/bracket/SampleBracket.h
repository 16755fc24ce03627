#pragma once
#include "facts/championship/data/ChampionshipData.h"

namespace Championship {
// A championship of made-up players after so many of its rounds, for the gallery and for tests. The player himself is
// among them.
ChampionshipData MakeUpChampionship(int totalRoundOf, int playedRounds);
}  // namespace Championship
