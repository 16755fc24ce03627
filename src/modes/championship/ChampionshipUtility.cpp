#include "modes/championship/ChampionshipUtility.h"

#include "cards/utility/TextUtility.h"

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

std::string Championship::Utility::GetRoundName(int roundOf, bool isDivision) {
    constexpr int none = 951085, final = 951208, round = 951207;
    constexpr int groupRound = 951225, groupFinal = 951228, roundOfWinners = 951229;
    constexpr int groups = 8;
    if (roundOf < 1) return GetString(none);
    if (roundOf < 3) return GetString(final);
    if (!isDivision) return GetStringFormat(round, roundOf);
    if (roundOf <= groups) return GetStringFormat(roundOfWinners, roundOf);
    return roundOf < 3 * groups ? GetString(groupFinal) : GetStringFormat(groupRound, roundOf / groups);
}

std::string Championship::Utility::GetChampionshipState(int champState) {
    constexpr int waits = 929410, tryout = 929411;
    switch (ChampState(champState)) {
        case ChampState::Wait: return GetString(waits);
        case ChampState::Tryout:
        case ChampState::TryoutReward: return GetString(tryout);
        default: return "";
    }
}
