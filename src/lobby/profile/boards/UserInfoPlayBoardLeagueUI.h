#pragma once
#include "ui/controls/PageTrigger.h"

class Text;
class UnitTeamUI;
class UserInfoPlayBoardLeagueInfoUI;

// The results of an account in the league. Nothing is asked for: it shows what the profile has.
class UserInfoPlayBoardLeagueUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    Ref<SceneObject> goLeagueInfo, goEmptyLeague;
    Ref<UnitTeamUI> unitTeam;
    Ref<Text> txtTeamOverall, txtEmptyClub;
    Ref<UserInfoPlayBoardLeagueInfoUI> leagueUI;

    FIELDS(PageUnit, goLeagueInfo, goEmptyLeague, unitTeam, txtTeamOverall, txtEmptyClub, leagueUI)
};
