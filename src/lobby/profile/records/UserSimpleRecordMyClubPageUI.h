#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class UserInfoSimpleRecordListItemUI;

// The short record of an account with its club: the team, and where it stands on both ladders.
class UserSimpleRecordMyClubPageUI : public UserSimpleRecordPageUI {
public:
    void Apply() override;

private:
    void ShowClub(const DashBoardManager::Account& account);
    void OnClickLineup();

    int accountID = 0;

    Ref<UserInfoSimpleRecordListItemUI> myClubUI, actionUI, highlight;
    Ref<SceneObject> button_Lineup;  // of another player's club

    FIELDS(UserSimpleRecordPageUI, myClubUI, actionUI, highlight, button_Lineup)
    METHODS(OnClickLineup)
};
