#include "facts/championship/ChampionshipUtility.h"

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
