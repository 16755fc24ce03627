#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class UserInfoPlayPatternUI;

// How the account hits and pitches, in quick matches and with its club.
class DashBoardPlayPatternGroupUI : public DashBoardContentUI {
public:
    void Init() override;
    void Apply() override;

private:
    Ref<UserInfoPlayPatternUI> quickMatch, myClub;

    FIELDS(DashBoardContentUI, quickMatch, myClub)
};
