#pragma once
#include "lobby/profile/boards/UserInfoPlayBoardLeagueInfoUI.h"
#include "ui/controls/PageTrigger.h"

class UnitTeamUI;

// The results of an account in the league.
class UserInfoPlayBoardLeagueUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override { Show({}); }  // the service tells of no team there
    void Show(const UserInfoPlayBoardLeagueInfoUI::League& league);

private:
    Ref<SceneObject> goLeagueInfo, goEmptyLeague;
    Ref<UnitTeamUI> unitTeam;
    Ref<Text> txtTeamOverall, txtEmptyClub;
    Ref<UserInfoPlayBoardLeagueInfoUI> leagueUI;

    FIELDS(PageUnit, goLeagueInfo, goEmptyLeague, unitTeam, txtTeamOverall, txtEmptyClub, leagueUI)
};
