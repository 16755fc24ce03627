#pragma once
#include "ui/UIBase.h"

class UnitTabListUI;

// The two rows of tabs that TabFrameUI fills.
class TabFrameRC : public UIBase {
public:
    Ref<UnitTabListUI> mainTabListUI, subTabListUI;

    FIELDS(UIBase, mainTabListUI, subTabListUI)
};
