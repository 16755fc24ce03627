/*
 * Builds a roster from the tables, first the lineup in its slots, then on demand the others in the
 * inventory. Each card is trained by Prepare as soon as it is built, and one that can't be built
 * gives up the whole roster.
 */
#include "facts/championship/PresetTeam.h"

#include "cards/Roster.h"
#include "cards/club/Development.h"
#include "cards/utility/StatUtility.h"

namespace Championship {
namespace {
// As trained as its row says.
template <class Data>
bool Prepare(const Shared<PlayerBase>& card, const Data& row) {
    if (!card) return false;
    Manage::Utility::SetPlayerBaseCondition(card, row.conditionTID);
    MyClub::Develop(*card, {0, 0, {}, row.skillTIDs});
    return true;
}
}  // namespace

Shared<Roster> BuildPresetRoster(const ChampionshipSetUpTeamData& team, bool withOthers) {
    auto lineup = ChampionshipSetUpTeamLineupTBL::GetDatas(team.rosterTID);
    // A team without lineup rows is no team, rather than an empty roster.
    if (lineup.empty()) return {};
    auto roster = MakeShared<Roster>();
    for (auto& row : lineup)
        if (!Prepare(roster->BuildToLineup(row.cardTID, row.cardTID, row.slotIndex, row.position), row)) return {};
    if (!withOthers) return roster;
    auto others = ChampionshipMakeUpPlayerListTBL::GetDatas(team.rosterTID);
    // The inventory gets room for exactly these cards before the first is built into it.
    roster->ResetInvenMaxCount(int(others.size()));
    for (auto& row : others)
        if (!Prepare(roster->BuildToInven(row.cardTID, row.cardTID), row)) return {};
    return roster;
}
}  // namespace Championship
