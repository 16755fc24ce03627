#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/teamdeck/TeamDeckCardKindTBL.h"
#include "cards/teamdeck/TeamDeckConditionTypeTBL.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/decks/TeamDeckUtility.h"
#include "texts/TeamDecks.h"

namespace TeamDeckUtility {
namespace {
using Manage::Utility::GetStringFormat;
using TeamDeck::ConditionType;

std::string ClubName(int teamGroupTID) { return Manage::Utility::GetTeamGroupName(teamGroupTID, false, false); }
std::string TeamName(int teamTID) { return Manage::Utility::GetTeamName(teamTID, false, false); }
std::string SeasonName(int teamTID) { return Manage::Utility::GetYearName(teamTID / 100, true); }
std::string KindName(int kindTID) {
    auto kind = PlayerDefineKindTBL::GetData(kindTID);
    return kind ? kind->name : "";
}

// A text that names what the condition asks for first, and then the rest.
template <class... Rest>
std::string Naming(int stringID, const TeamDeck::Condition& condition, const Rest&... rest) {
    const int first = condition.values[0], second = condition.values[1];
    switch (ConditionType(condition.conditionType)) {
        using enum ConditionType;
        case TeamGroup: return GetStringFormat(stringID, ClubName(first), rest...);
        case TeamList: return GetStringFormat(stringID, SeasonName(first), TeamName(first), rest...);
        case Kind: return GetStringFormat(stringID, KindName(first), rest...);
        case Enhance: return GetStringFormat(stringID, first, rest...);
        case KindAndTeamGroup: return GetStringFormat(stringID, KindName(first), ClubName(second), rest...);
        case KindAndTeamList:
            return GetStringFormat(stringID, KindName(first), SeasonName(second), TeamName(second), ClubName(second),
                                   rest...);
        default: return GetStringFormat(stringID, rest...);
    }
}

int ConditionStringID(const TeamDeckConditionTypeTBLData& type) {
    switch (ConditionType(type.TID)) {
        case ConditionType::TeamGroup: return Texts::deckNeedsPlayersOfTeam;
        case ConditionType::TeamList: return Texts::deckNeedsPlayersOfYear;
        case ConditionType::Kind: return Texts::deckNeedsCardsOfKind;
        case ConditionType::KindAndTeamGroup: return Texts::deckNeedsKindOrTeam;
        default: return type.conditionStrTID;
    }
}
}  // namespace

std::string GetConditionStringWithForm(Conditions conditions, std::span<const int> counts) {
    std::string text;
    size_t line = 0;
    for (auto& condition : conditions) {
        if (!condition.isActive()) continue;
        auto type = TeamDeckConditionTypeTBL::GetData(condition.conditionType);
        if (!type) return TeamDeck::Const::NO_TEXT;
        const int needed = condition.leastPlayer;
        text += (line > 0 ? "\n" : "") + Naming(ConditionStringID(*type), condition, needed);
        if (line < counts.size())
            text += "\n" + GetStringFormat(counts[line] < needed ? Texts::deckHasTooFew : Texts::deckIsFulfilled,
                                           counts[line], needed);
        ++line;
    }
    return text;
}

std::string GetAppliedStringWithForm(Conditions conditions) {
    std::string text;
    for (auto& condition : conditions) {
        if (!condition.isActive()) continue;
        auto type = TeamDeckConditionTypeTBL::GetData(condition.conditionType);
        if (!type) return TeamDeck::Const::NO_TEXT;
        text += (text.empty() ? "" : "\n") + Naming(type->appliedStrTID, condition);
    }
    if (TeamDeckCardKindTBL::isAnyOn()) text += "\n" + Manage::Utility::GetString(Texts::specialCardsShareBonus);
    return text;
}
}  // namespace TeamDeckUtility
