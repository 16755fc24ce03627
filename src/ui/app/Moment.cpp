#include "ui/app/Moment.h"

#include <algorithm>

#include "foundation/settings/GameSetting.h"
#include "ui/MainUI.h"
#include "ui/app/AppMove.h"
#include "ui/app/AppScene.h"

namespace Moment {
namespace {
bool isOpen(Popup::Kind kind, int fromDepth = 0) {
    return std::ranges::any_of(Popup::All(), [=](const Popup* popup) {
        return popup->kind == kind && popup->depth >= fromDepth && MainUI::IsActiveUI(*popup);
    });
}

// It lies where the news slides in, or above.
bool isOpenOnTop(Popup::Kind kind) { return isOpen(kind, UI::AlarmBoxUI.depth); }

bool isMatch() { return AppScene::sceneType() == SceneType::GamePlayScene; }
}  // namespace

bool isForNews() { return !isOpenOnTop(Popup::Question) && !isOpenOnTop(Popup::Show); }

bool isForGreeting() { return !isOpen(Popup::Question) && !isOpen(Popup::Show) && !MainUI::IsActiveUI(UI::Waiting); }

bool isForInvitation() {
    const auto scene = AppScene::scene();
    return !isMatch() && AppScene::sceneType() != SceneType::LoginScene && (!scene || scene->TakesInvitations());
}

// Missions that he has turned to in a match stay open after it.
bool isForAutoPlay() { return !isOpenOnTop(Popup::Question) && (isMatch() || !AppMove::openBox()); }

bool isForSleep() { return !isMatch() && !GameSetting::IsAutoPlaying; }
}  // namespace Moment
