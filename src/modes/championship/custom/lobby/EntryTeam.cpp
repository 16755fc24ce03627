#include "modes/championship/custom/lobby/EntryTeam.h"

#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/championship/team/ChampionshipLineupSettingBoxUI.h"

bool Championship::LacksClub(RosterType teams) {
    return teams == RosterType::MyClubTeam && !DataCenter::Inst::myClubMgr->isCreate();
}

void Championship::ChooseTeam(const ChampionshipPlayerTypeOptionData& players, const Shared<RoomInfo>& room,
                              Action<int, Shared<Roster>> onChosen) {
    auto setting = ChampionshipLineupSettingBoxUI::GetSetInfo();
    setting->Reset();
    setting->roomInfo = room;
    setting->rosterType = players.rosterType;
    setting->rosterGroupTID = players.rosterTID;
    setting->onClose = [onChosen](const Shared<RoomInfo>&, const Shared<Team>& team) {
        onChosen(team->teamTID, team->teamRoster);
    };
    setting->BuildRoster({}, true);
    ChampionshipLineupSettingBoxUI::Open(setting);
}
