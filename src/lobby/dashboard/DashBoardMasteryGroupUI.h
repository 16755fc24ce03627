#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class UserInfoMasteryUI;

// What the player can learn.
class DashBoardMasteryGroupUI : public DashBoardContentUI {
public:
    void Apply() override;

private:
    Ref<UserInfoMasteryUI> myClub, challenge;

    FIELDS(DashBoardContentUI, myClub, challenge)
};
