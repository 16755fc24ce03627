#pragma once
#include "ui/UIBase.h"

// A page of an account's short record, in the profile and on the dashboard.
class UserSimpleRecordPageUI : public UIBase {
public:
    virtual void Apply() {}

    FIELDS(UIBase)
};
