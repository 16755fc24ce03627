#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class UserInfoSimpleRecordListItemUI;

// The short record of an account with its club: the team, and where it stands on both ladders.
class UserSimpleRecordMyClubPageUI : public UserSimpleRecordPageUI {
public:
    void Apply(const UserInfoBoxUI::SetInfo& info) override { Show(info.account, info.ladders); }
    void Apply();

private:
    void Show(const DashBoardManager::Account& account, const MyClub::Ladders& ladders);
    void ShowClub(const DashBoardManager::Account& account);
    void OnClickLineup();

    int accountID = 0;

    Ref<UserInfoSimpleRecordListItemUI> myClubUI, actionUI, highlight;
    Ref<SceneObject> button_Lineup;  // of another player's club

    FIELDS(UserSimpleRecordPageUI, myClubUI, actionUI, highlight, button_Lineup)
    METHODS(OnClickLineup)
};
