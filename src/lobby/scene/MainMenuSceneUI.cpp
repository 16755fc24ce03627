#include "lobby/scene/MainMenuSceneUI.h"

#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/quickmenu/MainMenuQuickMenuUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(MainMenuSceneUI)

void MainMenuSceneUI::Init() {
    NewBases(1);
    UIManager::Init();
}

void MainMenuSceneUI::Refresh() {
    if (!quickMenuUI) quickMenuUI = MakeUI<MainMenuQuickMenuUI>(&object(), UIResc("MainMenu", "MainMenuQuickMenuUI"));
    if (!panelUI) panelUI = MakeUI<MainMenuPanelUI>(&object(), UIResc("MainMenu", "MainMenuPanelUI"));
    if (panelUI) panelUI->Refresh();
    if (quickMenuUI) quickMenuUI->Refresh();
}
