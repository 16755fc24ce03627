#pragma once
#include "facts/championship/data/ChampionshipTypes.h"

// The arithmetic of brackets. A bracket of 32 and more begins in eight groups,
// whose winners play its last three rounds.
namespace Championship {
namespace Constants {
constexpr int DIVISION_COUNT = 8, DIVISION_ROUNDOF = 32, CHAMPIONS_ROUNDOF = 8;
}

namespace Utility {
// So many teams are in that round. Who has won the final has reached the round after it, which is of one.
constexpr int GetCurrRoundof(int round, int maxRound) { return round > maxRound ? 1 : 1 << (maxRound - round + 1); }
constexpr int GetRoundOf(int maxRound) { return GetCurrRoundof(1, maxRound); }

int GetRoundOfToRankType(RankType rank);
RankType GetRankTypeToRoundOf(int roundOf);
RankType GetRankTypeToRoundNo(int userRoundNo, int totalRoundNo);

int GetCurrGroupRoundOf(int round, int maxRound, int groups);  // within a group
int GetGroupNo(int matchNo, int roundOf);
int GetGroupMatchNo(int matchNo, int groupRoundOf);
}  // namespace Utility
}  // namespace Championship
