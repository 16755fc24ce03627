#pragma once
#include <string>

#include "runtime/base/Enum.h"

namespace Championship {
ENUM(ChampState, None, Wait, Tryout, TryoutReward, Tournament, Reward, End)

namespace Utility {
constexpr int GetCurrRoundof(int round, int maxRound) { return round > maxRound ? 1 : 1 << (maxRound - round + 1); }
constexpr int GetRoundOf(int maxRound) { return GetCurrRoundof(1, maxRound); }
std::string GetRoundName(int roundOf, bool isDivision);  // large tournaments begin in eight groups
std::string GetChampionshipState(int champState);        // before the tournament
}  // namespace Utility
}  // namespace Championship
