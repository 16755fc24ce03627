#include "facts/championship/data/ChampionshipTeam.h"

#include "cards/utility/TeamUtility.h"
#include "facts/club/equipment/EquipRules.h"
#include "facts/club/equipment/TeamEquip.h"
#include "facts/decks/TeamDeckUtility.h"

namespace Championship {
void Team::SetTeamGroupTID(int groupTID) {
    teamGroupTID = groupTID;
    teamTID = Manage::Utility::GetTeamTIDFromTeamGroupTID(groupTID);
}

void Team::SetTeamTID(int TID) {
    teamTID = TID;
    teamGroupTID = Manage::Utility::GetTeamGroupTIDFromTeamTID(TID);
}

bool Team::SetBuffs() {
    if (!uniform.isValid() && !patch.isValid() && !headCoach.isUnderContract() && !teamDeckManager) return false;
    auto players = teamRoster->GetMainRosterPlayers();
    MyClub::EquipRules::ApplyBuff(MyClub::EquipType::Uniform, uniform.itemEffectTID, players);
    MyClub::EquipRules::ApplyBuff(MyClub::EquipType::Patch, patch.itemEffectTID, players);
    headCoach.ApplyBuff(players);
    if (teamDeckManager) TeamDeckUtility::SetTeamDeck(players, teamDeckManager->teamDeckDatas());
    return true;
}

bool Team::ResetBuffs() {
    auto players = teamRoster->GetMainRosterPlayers();
    MyClub::TeamHeadCoach::ClearBuff(players);
    MyClub::TeamEquip::ClearBuff(players);
    return true;
}

void Team::Renew(Team told) {
    told.teamDeckManager = std::move(teamDeckManager);
    *this = std::move(told);
    if (teamDeckManager) teamDeckManager->SetTargetPlayers(teamRoster->GetMainRosterPlayers());
    SetBuffs();
}
}  // namespace Championship
