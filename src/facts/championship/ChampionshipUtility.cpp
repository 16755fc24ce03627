/*
 * Picks the texts for groups, rounds, ranks and states, and reads the shares of the fees from a
 * table. Both kinds of round names run through NameOf, which chooses by the size of the round and
 * whether the bracket has groups. The rank names that take a size or a round number first turn it
 * into a RankType through BracketRules.
 */
#include "facts/championship/ChampionshipUtility.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "texts/ChampionshipBracket.h"
#include "texts/ChampionshipRooms.h"
#include "texts/DashBoard.h"
#include "texts/MatchOpening.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace Championship::Utility {
namespace {
// The texts of a round, for a small bracket and for a large one.
struct RoundTexts {
    // These are filled by position, so their order must match the lists in GetRoundName and
    // GetRoundMatchName.
    int none, final, round;
    int lastOfGroup, ofGroup, finalOfWinners, ofWinners;
};

std::string NameOf(const RoundTexts& texts, int roundOf, bool isDivision) {
    // Sizes are powers of two, so 24 parts 16 from 32: 16 teams are two in each group, its final,
    // while 32 are four in each.
    constexpr int lastRoundOfGroups = 3 * Constants::DIVISION_COUNT;
    if (roundOf < 1) return GetString(texts.none);
    // Size 1 is included: that is where the winner of the final stands.
    if (roundOf < 3) return GetString(isDivision ? texts.finalOfWinners : texts.final);
    if (!isDivision) return GetStringFormat(texts.round, roundOf);
    // Must come before the group names, since from 8 teams on the groups are over.
    if (roundOf <= Constants::CHAMPIONS_ROUNDOF) return GetStringFormat(texts.ofWinners, roundOf);
    return roundOf < lastRoundOfGroups ? GetString(texts.lastOfGroup)
                                       : GetStringFormat(texts.ofGroup, roundOf / Constants::DIVISION_COUNT);
}
}  // namespace

std::string GetGroupName(int divisionNo) {
    // Groups count from 1: 3 gives 'A' + 2, which is C.
    return divisionNo ? GetStringFormat(Texts::group, std::string(1, char('A' + divisionNo - 1)))
                      : GetString(Texts::finalRounds);
}

std::string GetRoundName(int roundOf, bool isDivision) {
    return NameOf({Texts::noRound, Texts::wordTheFinal, Texts::wordRoundOf, Texts::wordGroupFinal,
                   Texts::wordGroupRoundOf, Texts::wordTheFinal, Texts::wordRoundOfGroups},
                  roundOf, isDivision);
}
std::string GetRoundMatchName(int roundOf, bool isDivision) {
    return NameOf({Texts::qualifyingMatch, Texts::cupFinal, Texts::cupRoundOf, Texts::cupGroupFinal,
                   Texts::cupGroupRoundOf, Texts::wordTheFinal, Texts::cupRoundOfGroups},
                  roundOf, isDivision);
}

// None has its own text; values outside the enum give an empty name.
std::string GetRankName(RankType rank, bool isGroup) {
    if (rank == RankType::None) return GetString(Texts::notPlaced);
    if (rank < RankType::None || rank >= RankType::Max) return "";
    // Each set of texts must follow the order of the ranks, beginning with the winner.
    return GetString((isGroup ? Texts::winnerOfTheGroups : Texts::cupWinner) + +rank - 1);
}
std::string GetRankName(int roundOf, bool isDivision) { return GetRankName(GetRankTypeToRoundOf(roundOf), isDivision); }
std::string GetRankName(int roundNo, int totalRoundNo, bool isDivision) {
    // In a bracket of 5 rounds, round 6 has size 1 and so gives the winner's rank.
    return GetRankName(GetRankTypeToRoundNo(roundNo, totalRoundNo), isDivision);
}

std::string GetChampionshipState(int champState) {
    switch (ChampState(champState)) {
        case ChampState::Wait: return GetString(Texts::entryIsOpen);
        case ChampState::Tryout:
        case ChampState::TryoutReward: return GetString(Texts::inPreliminaries);
        // From the tournament on there is no text here.
        default: return "";
    }
}

std::array<int, 2> SharesOfFees(int costTID) {
    auto share = [=](RankType rank) {
        // A rank without a row for this cost is paid nothing.
        auto row = ChampionshipCustomResultRankTBL::GetData(ChampMode::Custom, costTID, rank);
        return row ? row->resultRate : 0;
    };
    return {share(RankType::Winner), share(RankType::Second)};
}
}  // namespace Championship::Utility
