#pragma once
#include "lobby/profile/UserInfoBoxUI.h"

// A page of an account's short record. The profile fills it from its record; each kind has a second Apply for the
// dashboard.
class UserSimpleRecordPageUI : public UIBase {
public:
    virtual void Apply(const UserInfoBoxUI::SetInfo& info) {}

    FIELDS(UIBase)
};
