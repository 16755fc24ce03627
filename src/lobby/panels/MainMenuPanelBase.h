#pragma once
#include "ui/UIBase.h"

// What a finger touches of a mode's panel.
class MainMenuPanelBase : public UIBase {
public:
    void Apply() {}
    Action<> onAction;

private:
    void OnClickMenu() { onAction(); }
    void OnOKSound();

    FIELDS(UIBase)
    METHODS(OnClickMenu, OnOKSound)
};
