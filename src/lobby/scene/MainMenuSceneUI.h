#pragma once
#include "ui/UIManager.h"

class MainMenuPanelUI;
class MainMenuQuickMenuUI;

// The lobby's screen: the ballpark at this time of day, the panels of the modes, the quick menu.
class MainMenuSceneUI : public UIManager {
public:
    void Init() override;
    void Refresh();

private:
    Ref<MainMenuPanelUI> panelUI;
    Ref<MainMenuQuickMenuUI> quickMenuUI;

    FIELDS(UIManager)
};
