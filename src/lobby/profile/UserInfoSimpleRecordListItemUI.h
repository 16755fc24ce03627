#pragma once
#include "ui/UIUtil.h"

// A line of the short record: how something stands below its title, and a mark of it at the right.
class UserInfoSimpleRecordListItemUI : public UIBase {
public:
    template <class... Args>
    void ApplyBottom(int stringID, const Args&... args) {
        UIUtil::SetText(label_Bottom, stringID, args...);
    }
    void ApplyRight_State(int stringID);
    void ApplyRight_Number(int64_t number);

private:
    Ref<Text> label_Bottom, label_State, label_Number;

    FIELDS(UIBase, label_Bottom, label_State, label_Number)
};
