#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class UserInfoPlayBoardMyClubUI;
class UserInfoPlayBoardQuickMatchUI;

// What the account has won and lost, in quick matches and with its club.
class DashBoardPlayboardGroupUI : public DashBoardContentUI {
public:
    void Init() override;
    void Apply() override;

private:
    Ref<UserInfoPlayBoardQuickMatchUI> quickUI;
    Ref<UserInfoPlayBoardMyClubUI> myClubUI;

    FIELDS(DashBoardContentUI, quickUI, myClubUI)
};
