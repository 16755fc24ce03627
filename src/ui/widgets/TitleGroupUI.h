#pragma once
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Text;

// A page of a carousel that is only a title.
class TitleGroupUI : public UnitLoopScrollItem {
public:
    struct SetInfo {
        int index = 0;
        std::string title;
    };

    using UnitLoopScrollItem::Apply;
    void Apply(const SetInfo& newInfo);
    const SetInfo& info() const { return setInfo; }

private:
    Ref<Text> text_Title;
    SetInfo setInfo;

    FIELDS(UnitLoopScrollItem, text_Title)
};
