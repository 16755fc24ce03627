#pragma once
#include "ui/controls/PageTrigger.h"

class UserInfoPlayBoardRecordUI;

// The results of an account in quick matches.
class UserInfoPlayBoardQuickMatchUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Clear() override { isValid = false; }
    void Apply() override;  // in the profile, which asks for them the first time
    void Show();            // on the dashboard

private:
    Ref<UserInfoPlayBoardRecordUI> vsComUI, vsRandomUI, vsFriendUI;
    bool isValid = false;

    FIELDS(PageUnit, vsComUI, vsRandomUI, vsFriendUI)
};
