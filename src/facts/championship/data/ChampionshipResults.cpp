/*
 * Tells from the number of rounds whether there were groups: 5 rounds make 32 teams, just enough.
 */
#include "facts/championship/data/ChampionshipResults.h"

#include "facts/championship/ChampionshipUtility.h"

namespace Championship {
bool TournamentReward::isDivision() const { return Utility::GetRoundOf(totalRoundNo) >= Constants::DIVISION_ROUNDOF; }
}  // namespace Championship
