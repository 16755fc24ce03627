#pragma once
#include "ui/controls/PageTrigger.h"

// Something on a page of the options that shows what is kept.
class OptionItemUI : public UIBase {
public:
    virtual void Apply() {}

    FIELDS(UIBase)
};

// A page of the options. Whenever it is opened, all on it shows what is kept now.
class OptionPageUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() final;

protected:
    virtual void Refresh() {}  // what the page itself shows

    FIELDS(PageUnit)
};
