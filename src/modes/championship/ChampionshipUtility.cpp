#include "modes/championship/ChampionshipUtility.h"

#include <bit>

#include "cards/utility/TextUtility.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace Championship::Utility {
namespace {
// The texts of a round, for a small bracket and for a large one.
struct RoundTexts {
    int none, final, round;
    int lastOfGroup, ofGroup, finalOfWinners, ofWinners;
};

std::string NameOf(const RoundTexts& texts, int roundOf, bool isDivision) {
    constexpr int lastRoundOfGroups = 3 * Constants::DIVISION_COUNT;
    if (roundOf < 1) return GetString(texts.none);
    if (roundOf < 3) return GetString(isDivision ? texts.finalOfWinners : texts.final);
    if (!isDivision) return GetStringFormat(texts.round, roundOf);
    if (roundOf <= Constants::CHAMPIONS_ROUNDOF) return GetStringFormat(texts.ofWinners, roundOf);
    return roundOf < lastRoundOfGroups ? GetString(texts.lastOfGroup)
                                       : GetStringFormat(texts.ofGroup, roundOf / Constants::DIVISION_COUNT);
}
}  // namespace

int GetRoundOfToRankType(RankType rank) { return rank < RankType::Winner ? 0 : 1 << (+rank - 1); }

RankType GetRankTypeToRoundOf(int roundOf) {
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
    return groups ? roundOf / groups : 0;
}

int GetGroupNo(int matchNo, int roundOf) {
    const int matches = roundOf / 2;
    return matches ? (matchNo * Constants::DIVISION_COUNT + matches - 1) / matches : 0;
}

int GetGroupMatchNo(int matchNo, int groupRoundOf) {
    const int matches = groupRoundOf / 2;
    return matches ? (matchNo - 1) % matches + 1 : matchNo;
}

std::string GetGroupName(int divisionNo) {
    constexpr int winners = 951218, group = 951217;
    return divisionNo ? GetStringFormat(group, std::string(1, char('A' + divisionNo - 1))) : GetString(winners);
}

std::string GetRoundName(int roundOf, bool isDivision) {
    return NameOf({951085, 951208, 951207, 951228, 951225, 951208, 951229}, roundOf, isDivision);
}
std::string GetRoundMatchName(int roundOf, bool isDivision) {
    return NameOf({910253, 950055, 950054, 951231, 951226, 951208, 951230}, roundOf, isDivision);
}

std::string GetRankName(RankType rank, bool isGroup) {
    constexpr int none = 951063, winner = 951064, winnerOfGroups = 951232;
    if (rank == RankType::None) return GetString(none);
    if (rank < RankType::None || rank >= RankType::Max) return "";
    return GetString((isGroup ? winnerOfGroups : winner) + +rank - 1);
}
std::string GetRankName(int roundOf, bool isDivision) { return GetRankName(GetRankTypeToRoundOf(roundOf), isDivision); }
std::string GetRankName(int roundNo, int totalRoundNo, bool isDivision) {
    return GetRankName(GetRankTypeToRoundNo(roundNo, totalRoundNo), isDivision);
}

std::string GetChampionshipState(int champState) {
    constexpr int waits = 929410, tryout = 929411;
    switch (ChampState(champState)) {
        case ChampState::Wait: return GetString(waits);
        case ChampState::Tryout:
        case ChampState::TryoutReward: return GetString(tryout);
        default: return "";
    }
}
}  // namespace Championship::Utility
