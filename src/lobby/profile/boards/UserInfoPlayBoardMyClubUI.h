#pragma once
#include "ui/controls/PageTrigger.h"

class Text;
class UnitTeamUI;
class UserInfoPlayBoardSeasonUI;
class UserInfoPlayBoardVersusUI;

// The results of an account's club: its season, and both ladders.
class UserInfoPlayBoardMyClubUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Clear() override { isValid = false; }
    void Apply() override;  // in the profile, which asks for them the first time
    void Show();            // on the dashboard

private:
    Ref<SceneObject> goMyClubInfo, goEmptyClub;
    Ref<UnitTeamUI> unitTeam;
    Ref<Text> txtTeamOverall, txtEmptyClub;
    Ref<UserInfoPlayBoardVersusUI> actionUI, highlightUI;
    Ref<UserInfoPlayBoardSeasonUI> seasonUI;
    bool isValid = false;

    FIELDS(PageUnit, goMyClubInfo, goEmptyClub, unitTeam, txtTeamOverall, txtEmptyClub, actionUI, highlightUI, seasonUI)
};
