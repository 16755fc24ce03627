/*
 * Turns round numbers, sizes of rounds and ranks into each other and shares matches out among
 * groups, all by powers of two and without any state.
 */
#include "facts/championship/BracketRules.h"

#include <bit>

namespace Championship::Utility {
int GetRoundOfToRankType(RankType rank) { return rank < RankType::Winner ? 0 : 1 << (+rank - 1); }

RankType GetRankTypeToRoundOf(int roundOf) {
    // A size that is no power of two, or lies past the last rank, has no rank.
    if (roundOf < 1 || !std::has_single_bit(unsigned(roundOf)) ||
        std::countr_zero(unsigned(roundOf)) >= +RankType::Max - 1)
        return RankType::None;
    return RankType(std::countr_zero(unsigned(roundOf)) + 1);
}

RankType GetRankTypeToRoundNo(int userRoundNo, int totalRoundNo) {
    return GetRankTypeToRoundOf(GetCurrRoundof(userRoundNo, totalRoundNo));
}

int GetCurrGroupRoundOf(int round, int maxRound, int groups) {
    const int roundOf = GetCurrRoundof(round, maxRound);
    if (roundOf <= Constants::CHAMPIONS_ROUNDOF) return roundOf;
    // Only groups are divided: 32 teams in 8 groups leave 4 in each.
    return groups ? roundOf / groups : 0;
}

int GetGroupNo(int matchNo, int roundOf) {
    const int matches = roundOf / 2;
    // Rounded up, so group numbers begin at 1: of 16 matches, match 3 gives (24 + 15) / 16 = 2.
    return matches ? (matchNo * Constants::DIVISION_COUNT + matches - 1) / matches : 0;
}

int GetGroupMatchNo(int matchNo, int groupRoundOf) {
    const int matches = groupRoundOf / 2;
    // Counts anew in each group: with 4 teams a group has 2 matches, so match 3 is its match 1.
    return matches ? (matchNo - 1) % matches + 1 : matchNo;
}
}  // namespace Championship::Utility
