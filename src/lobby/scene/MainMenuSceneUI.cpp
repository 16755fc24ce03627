#include "lobby/scene/MainMenuSceneUI.h"

#include "account/SkinManager.h"
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/quickmenu/MainMenuQuickMenuUI.h"
#include "match/tutorial/TutorialOpenPopupUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Tween.h"
#include "ui/UIUtil.h"

COMPONENT(MainMenuSceneUI)

namespace {
// The view wanders, so slowly that nobody looks at it; the clouds a little more than the stands. Without a graphics
// card it stands still, since the whole lobby would be drawn anew with it, again and again.
void Drift(const LobbySky& picture, float by) {
    constexpr float seconds = 90;
    if (!Device::hasGraphicsCard()) return;
    if (picture.rect()) Tween::Move(picture.rect(), {by, 0}, seconds).BackAndForth();
}
}  // namespace

void MainMenuSceneUI::Init() {
    NewBases(1);
    UIManager::Init();
    ShowSky();
    Drift(sky, 28);
    Drift(stadium, 10);
    Follow(this, &MainMenuSceneUI::ShowSky, User::SkinManager::changed);
}

void MainMenuSceneUI::Clear() {
    AppSound::StopUISound(UIEffectSound::Evening, 1);
    UIManager::Clear();
}

bool MainMenuSceneUI::Shuts() { return panelUI && panelUI->Shuts(); }

void MainMenuSceneUI::ShowSky() {
    sky.Show();
    stadium.Show();
}

void MainMenuSceneUI::OnFrame() {
    sky.Follow();
    stadium.Follow();
    HearTheNight();
}

// Crickets outside the gates, for as long as the picture is dark.
void MainMenuSceneUI::HearTheNight() {
    constexpr float seconds = 3;
    if (sky.isNight() && !AppSound::isMute())
        AppSound::PlayUISound(UIEffectSound::Evening, false, seconds);
    else
        AppSound::StopUISound(UIEffectSound::Evening, 1 / seconds);
}

void MainMenuSceneUI::Refresh() {
    if (!quickMenuUI) quickMenuUI = MakeUI<MainMenuQuickMenuUI>(&object(), UIResc("MainMenu", "MainMenuQuickMenuUI"));
    if (!panelUI) panelUI = MakeUI<MainMenuPanelUI>(&object(), UIResc("MainMenu", "MainMenuPanelUI"));
    if (panelUI) panelUI->Refresh();
    if (quickMenuUI) quickMenuUI->Refresh();
    UIUtil::SetActive(button_Tutorial, true);
}

void MainMenuSceneUI::OnStartTutorial() { TutorialOpenPopupUI::Open(); }
