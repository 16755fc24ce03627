#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

class UserInfoPlayPatternUI;

// The habits of an account.
class DashBoardPlayPatternGroupUI : public DashBoardContentUI {
public:
    void Apply() override;

private:
    Ref<UserInfoPlayPatternUI> quickMatch, myClub;

    FIELDS(DashBoardContentUI, quickMatch, myClub)
};
