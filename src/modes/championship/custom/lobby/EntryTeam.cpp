#include "modes/championship/custom/lobby/EntryTeam.h"

#include "modes/championship/team/ChampionshipLineupSettingBoxUI.h"

void Championship::ChooseTeam(const ChampionshipPlayerTypeOptionData& players, const Shared<RoomInfo>& room,
                              Action<int, Shared<Roster>> onChosen) {
    auto setting = ChampionshipLineupSettingBoxUI::GetSetInfo();
    setting->Reset();
    setting->roomInfo = room;
    setting->rosterType = players.rosterType, setting->rosterGroupTID = players.rosterTID;
    setting->onClose = [onChosen](const Shared<RoomInfo>&, const Shared<Team>& team) {
        onChosen(team->teamTID, team->teamRoster);
    };
    setting->BuildRoster({}, true);
    ChampionshipLineupSettingBoxUI::Open(setting);
}
