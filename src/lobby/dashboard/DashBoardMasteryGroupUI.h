#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class UserInfoMasteryUI;

// What the player has learned, for his club and for challenges.
class DashBoardMasteryGroupUI : public DashBoardContentUI {
public:
    void Init() override;
    void Apply() override;

private:
    Ref<UserInfoMasteryUI> myClub, challenge;

    FIELDS(DashBoardContentUI, myClub, challenge)
};
