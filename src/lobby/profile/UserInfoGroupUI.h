#pragma once
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Text;

// An account in a list: level, name, and how far it is to the next level.
class UserInfoGroupUI : public UnitLoopScrollItem {
public:
    struct SetInfo {
        int index = 0;  // in the list
        int accountLevel = 0;
        std::string accountName;
        int64_t currExp = 0, maxExp = 0;
    };

    using UnitLoopScrollItem::Apply;
    void Apply(const SetInfo& info);

private:
    Ref<Text> text_Level, text_Name, text_Exp;

    FIELDS(UnitLoopScrollItem, text_Level, text_Name, text_Exp)
};
