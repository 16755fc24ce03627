#pragma once
#include "lobby/scene/LobbySky.h"
#include "ui/UIManager.h"

class MainMenuPanelUI;
class MainMenuQuickMenuUI;

// The lobby's screen: the ballpark at this time of day, the panels of the modes, the quick menu.
class MainMenuSceneUI : public UIManager {
public:
    void Init() override;
    void Clear() override;
    bool Shuts() override;
    void Refresh();

protected:
    void OnFrame() override;

private:
    void ShowSky();
    void HearTheNight();
    void OnStartTutorial();

    Ref<MainMenuPanelUI> panelUI;
    Ref<MainMenuQuickMenuUI> quickMenuUI;
    LobbySky sky, stadium;
    Ref<SceneObject> button_Tutorial;  // comes with the panels

    FIELDS(UIManager, sky, stadium, button_Tutorial)
    METHODS(OnStartTutorial)
};
