/*
 * Measures the main players of a roster against the conditions of a room, once as a verdict for
 * each limit and once as numbers to show. Both ways fetch the row through ConditionOf and count
 * through LimitRules, so what is shown agrees with what is judged.
 */
#include "facts/championship/ChampionshipLimits.h"

#include "cards/Roster.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/LimitRules.h"
#include "texts/ChampionshipScene.h"

namespace Championship::Utility {
namespace {
using Condition = Row<ChampionshipLineupConditionData>;
using enum Limit::Type;

// A limit that the room lacks asks for row 0; callers must test the row before they use it.
Condition ConditionOf(const Limit& limits, Limit::Type type) {
    return ChampionshipLineupConditionTBL::GetData(limits.Get(type));
}
}  // namespace

bool JudgeMyClubLimit(const Shared<Roster>& roster, const Limit& limits, std::map<Limit::Type, bool>& results) {
    results.clear();
    // False with no results means that there was no roster, not that a limit was broken.
    if (!roster) return false;
    const auto players = roster->GetMainRosterPlayers();
    for (auto type : {Roster_AvgOvr, Roster_CardOvr, Roster_CardKind})
        if (auto condition = ConditionOf(limits, type)) results[type] = LimitRules::IsKept(*condition, type, players);
    // Without results this is true, so a room without limits takes any roster.
    return std::ranges::all_of(results, [](auto& result) { return result.second; });
}

LimitUserData GetLimitUserData(const Limit& limits, const Roster& roster) {
    const auto players = roster.GetMainRosterPlayers();
    // The average is filled in even when nothing limits it; the other numbers stay 0 without their
    // condition.
    LimitUserData standing{.avgOVR = LimitRules::AverageOverall(players)};
    if (auto strong = ConditionOf(limits, Roster_CardOvr)) {
        standing.minlimitOVR = strong->minCount;
        standing.maxlimitOVR = strong->maxCount;
        standing.validOVR = LimitRules::CountCards(*strong, Roster_CardOvr, players);
    }
    if (auto kind = ConditionOf(limits, Roster_CardKind)) {
        standing.minlimitKind = kind->minCount;
        standing.maxlimitKind = kind->maxCount;
        standing.validKind = LimitRules::CountCards(*kind, Roster_CardKind, players);
    }
    return standing;
}

std::string GetTypeName(Limit::Type type) {
    constexpr int averageOverall = Texts::averageOverall;  // the others follow
    // The texts must stand in the order of the enum; types after Roster_CardKind have no name.
    return type <= Roster_CardKind ? Manage::Utility::GetString(averageOverall + +type) : "";
}
}  // namespace Championship::Utility
