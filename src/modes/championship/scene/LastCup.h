#pragma once
#include "facts/championship/data/ChampionshipResults.h"

namespace Championship {
std::string LastCup();  // how it ended for him, to be read beside the next ones; empty before his first

// He was just told how it ends: by his place, by the round that he gave up in, or in the tryouts.
void KeepPlace(const TournamentReward& end);
void KeepRound(const ChampionshipQuit& quit);
void KeepTryouts(const TryoutReward& tryouts);
}  // namespace Championship
