#pragma once
#include "ui/UIBase.h"

class RollingScrollTrigger;

// What a finger touches of a mode's panel.
class MainMenuPanelBase : public UIBase {
public:
    void Apply();

    Action<> onAction;

private:
    void OnClickMenu() { onAction(); }
    void OnOKSound();

    Ref<RollingScrollTrigger> rollingPageUI;

    FIELDS(UIBase, rollingPageUI)
    METHODS(OnClickMenu, OnOKSound)
};
