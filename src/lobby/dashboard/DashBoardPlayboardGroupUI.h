#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class UserInfoPlayBoardMyClubUI;
class UserInfoPlayBoardQuickMatchUI;

// The results of an account.
class DashBoardPlayboardGroupUI : public DashBoardContentUI {
public:
    void Apply() override;

private:
    Ref<UserInfoPlayBoardQuickMatchUI> quickUI;
    Ref<UserInfoPlayBoardMyClubUI> myClubUI;

    FIELDS(DashBoardContentUI, quickUI, myClubUI)
};
