#include "facts/quickmatch/QuickMatchLineup.h"

#include "cards/Roster.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/decks/TeamDeckManager.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/app/DataCenter.h"

namespace QuickMatch {
namespace {
void RenewClubBonuses(Team& team) {
    if (!team.isMyClub) return;
    const PlayerList everybody = team.roster->GetPlayers(), lineup = team.roster->GetMainRosterPlayers();
    MyClub::TeamOption& option = *DataCenter::Inst::myClubMgr->teamOption;
    option.ResetBuffs(everybody);
    option.ReSettingBuffs(lineup);

    for (auto& card : everybody) card->RemoveTeamColors();
    TeamDeckManager decks;
    decks.Initialize(team.teamDeckDatas, lineup, TeamDeckUtility::onDeckLost());
    decks.Update();
    team.teamDeckDatas = decks.teamDeckDatas();
}
}  // namespace

void TireStarters(Team& team) {
    if (!team.roster) return;
    for (auto& pitcher : team.roster->GetPitchers()) Manage::Utility::CalcStamina(pitcher, 0);
    for (auto& starter : Utility::GetStarters(team)) Manage::Utility::CalcStamina(starter, team.pitchCount);
}

bool SwapPlayer(Team& team, int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
    if (!team.roster->SwapPlayer(srcUID, srcRoster, dstUID, dstRoster)) return false;
    RenewClubBonuses(team);
    TireStarters(team);
    return true;
}

bool SwapPosition(Team& team, int srcUID, int dstUID) {
    if (!team.roster->SwapPosition(srcUID, dstUID)) return false;
    RenewClubBonuses(team);
    return true;
}
}  // namespace QuickMatch
