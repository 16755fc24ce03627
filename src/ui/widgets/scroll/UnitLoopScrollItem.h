#pragma once
#include "ui/UIBase.h"

// What stands in an endless list. It knows which of the list's entries it shows.
class UnitLoopScrollItem : public UIBase {
public:
    virtual void Apply(int index) { scrollIndex = index; }

    int scrollIndex = 0;

    FIELDS(UIBase, scrollIndex)
};
