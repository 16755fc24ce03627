#pragma once
#include <cmath>

#include "cards/PlayerBase.h"
#include "cards/PlayerBaseList.h"
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"

// How a lineup stands against a limit, for game and service. In the game its cards also have what coach, kit and decks
// add, so it never takes one that the service refuses.
namespace Championship::LimitRules {
using Condition = ChampionshipLineupConditionData;

// As it is judged and as it is shown: 79.5 is 80.
inline int AverageOverall(const PlayerList& players) {
    double sum = 0;
    for (auto& card : players) sum += card->overall();
    return players.empty() ? 0 : int(std::lround(sum / double(players.size())));
}

inline int CountCards(const Condition& condition, Limit::Type type, const PlayerList& players) {
    return int(std::ranges::count_if(players, [&](auto& card) {
        return condition.Counts(type == Limit::Type::Roster_CardKind ? card->cardKindTID() : card->overall());
    }));
}

inline bool IsKept(const Condition& condition, Limit::Type type, const PlayerList& players) {
    return type == Limit::Type::Roster_AvgOvr ? condition.Counts(AverageOverall(players))
                                              : condition.Allows(CountCards(condition, type, players));
}
}  // namespace Championship::LimitRules
