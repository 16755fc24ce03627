#include "lobby/scene/MainMenuFunction.h"

#include <array>

#include "foundation/scenes/AppScene.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/championship/ChampionshipManager.h"
#include "presentation/sound/AppSound.h"
#include "ui/MainUI.h"
#include "ui/notification/BroadcastUI.h"
#include "ui/notification/NoticeUI.h"

namespace {
// Where a mode begins
constexpr int rankBreakerProgress = 1;
constexpr std::array championshipLobbies{6, 1};  // official, custom
constexpr std::array todayPages{1, 2};           // predictions, the pick of the day

void EnterChampionship(int index) {
    ChampionshipManager::Inst().joinInfo.isRoomEnter = false;
    if (size_t(index) < championshipLobbies.size())
        AppScene::Load(SceneType::ChampionshipScene, championshipLobbies[size_t(index)], true);
}

void EnterToday(int index) {
    if (size_t(index) < todayPages.size())
        AppScene::Load(SceneType::TodayModeScene, todayPages[size_t(index)], true);
}
}  // namespace

void MainMenuFunction::ActiveOthers() {
    constexpr int lobby = 929003;
    GameSetting::UpdateSetting(SettingType::Ingame_Speed_3X, false);
    MainTopUI::Active(lobby);
    MainTopUI::DisableHome();
    MainTopUI::HideBackButton();
    BroadcastUI::Active(true);
    NoticeUI::Active(true);
}

void MainMenuFunction::RequestServerData() { ApplyServerData(); }

void MainMenuFunction::ApplyServerData() {
    if (auto ui = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene)) ui->Refresh();
}

void MainMenuFunction::EnterContents(MainMenuPanelUI::Contents content, int index) {
    using enum MainMenuPanelUI::Contents;
    AppSound::PlayUISound(UIEffectSound::Ok);
    switch (content) {
        case QuickMatch: return AppScene::Load(SceneType::QuickMatchSceneX, index + 1, true);
        case MyClub: return AppScene::Load(SceneType::MyClubScene, 0, true);
        case EventMatch: return EnterChampionship(index);
        case Challenge: return AppScene::Load(SceneType::ChallengeScene, rankBreakerProgress, true);
        case Today: return EnterToday(index);
        default: return;
    }
}
