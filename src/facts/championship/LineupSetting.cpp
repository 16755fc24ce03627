#include "facts/championship/LineupSetting.h"

#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "foundation/app/DataCenter.h"

namespace Championship {
namespace {
// What the club wears, for as long as that lasts.
ItemUnitEx CopyOf(const MyClub::TeamWear& wear) { return wear.isValid() ? wear.itemBase()->itemUnit : ItemUnitEx(); }

Shared<Team> CopyOfClub(const Shared<TeamDeckManager>& decks) {
    const MyClubManager& club = *DataCenter::Inst::myClubMgr;
    auto team = MakeShared<Team>();
    team->SetTeamTID(club.teamTID);
    team->teamRoster = club.CopyOfRoster();
    team->headCoach = club.teamOption->headCoach;
    team->uniform = CopyOf(club.teamOption->equip.uniform);
    team->patch = CopyOf(club.teamOption->equip.patch);
    if (decks) {  // its own, so that a change which isn't kept leaves the others alone
        team->teamDeckManager = MakeShared<TeamDeckManager>();
        team->teamDeckManager->Initialize(decks->teamDeckDatas(), team->teamRoster->GetMainRosterPlayers(), {});
    }
    team->SetBuffs();
    return team;
}
}  // namespace

void LineupSetting::BuildRoster(const Shared<TeamDeckManager>& decks, bool force) {
    if (teamInfo && !force) return;
    teamInfo = rosterType == RosterType::MyClubTeam ? CopyOfClub(decks) : MakeShared<Team>();
}
}  // namespace Championship
