#include "lobby/scene/MainMenuSceneUI.h"

#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/quickmenu/MainMenuQuickMenuUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Tween.h"
#include "ui/RefreshUI.h"

COMPONENT(MainMenuSceneUI)

namespace {
// The clouds move, so slowly that nobody looks at them.
constexpr Vec2 driftBy{25, 0};
constexpr float driftSeconds = 90;
}  // namespace

void MainMenuSceneUI::Init() {
    NewBases(1);
    UIManager::Init();
    ShowSky();
    if (sky.rect()) Tween::Move(sky.rect(), driftBy, driftSeconds).BackAndForth();
    RefreshUI::Add(Bind(this, &MainMenuSceneUI::ShowSky), RefreshKey::Skin);
}

void MainMenuSceneUI::Clear() {
    RefreshUI::Remove(RefreshKey::Skin);
    UIManager::Clear();
}

void MainMenuSceneUI::ShowSky() {
    sky.Show();
    stadium.Show();
}

void MainMenuSceneUI::OnFrame() {
    sky.Follow();
    stadium.Follow();
}

void MainMenuSceneUI::Refresh() {
    if (!quickMenuUI) quickMenuUI = MakeUI<MainMenuQuickMenuUI>(&object(), UIResc("MainMenu", "MainMenuQuickMenuUI"));
    if (!panelUI) panelUI = MakeUI<MainMenuPanelUI>(&object(), UIResc("MainMenu", "MainMenuPanelUI"));
    if (panelUI) panelUI->Refresh();
    if (quickMenuUI) quickMenuUI->Refresh();
}

void MainMenuSceneUI::RefreshQuickMenu() {
    if (quickMenuUI) quickMenuUI->Refresh();
}
void MainMenuSceneUI::RefreshShopCondition() {
    if (panelUI) panelUI->RefreshShopCondition();
}
void MainMenuSceneUI::RefreshShopTimeLimit() {
    if (panelUI) panelUI->RefreshShopTimeLimit();
}
