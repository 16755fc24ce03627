#include "ui/app/Moment.h"

#include <algorithm>

#include "foundation/settings/GameSetting.h"
#include "runtime/ui/Canvas.h"
#include "ui/MainUI.h"
#include "ui/app/AppScene.h"

namespace Moment {
namespace {
constexpr UI questions[] = {UI::SystemMessageBox,   UI::MessageBox,      UI::TimerBox,       UI::QuickMatchRequestUI,
                            UI::ShopConditionBoxUI, UI::ShopDetailBoxUI, UI::CardFilterBoxUI};
constexpr UI shows[] = {UI::GameSleepUI,          UI::PlatformWindowUI,     UI::CardPackOpenUI,
                        UI::ShopPackageOpenBoxUI, UI::GrowthMissionGuideUI, UI::AttendanceBox_NewUserUI,
                        UI::AttendanceBoxUI,      UI::MainMenuGuideUI,      UI::DashBoardUI,
                        UI::RewardEffectBoxUI,    UI::GamePlayScene};

// The layer of the boxes that lie over every screen, and of the news
constexpr int top = 1000;

bool isOpen(Popup kind, int fromDepth = 0) {
    for (int slot = 0; slot < +UI::Max; ++slot) {
        auto ui = MainUI::GetUI(UI(slot));
        if (!ui || !ui->isActive() || KindOf(UI(slot)) != kind) continue;
        auto layer = ui->object().parent()->Get<Canvas>();
        if (fromDepth == 0 || (layer && layer->SortingOrder() >= fromDepth)) return true;
    }
    return false;
}

bool isMatch() { return AppScene::sceneType() == SceneType::GamePlayScene; }
}  // namespace

Popup KindOf(UI slot) {
    if (std::ranges::count(questions, slot)) return Popup::Question;
    return std::ranges::count(shows, slot) ? Popup::Show : Popup::Page;
}

bool isForNews() { return !isOpen(Popup::Question, top) && !isOpen(Popup::Show, top); }

bool isForGreeting() { return !isOpen(Popup::Question) && !isOpen(Popup::Show) && !MainUI::IsActiveUI(UI::Waiting); }

bool isForInvitation() {
    const auto scene = AppScene::scene();
    return !isMatch() && AppScene::sceneType() != SceneType::LoginScene && (!scene || scene->TakesInvitations());
}

bool isForAutoPlay() { return !isOpen(Popup::Question, top); }

bool isForSleep() { return !isMatch() && !GameSetting::IsAutoPlaying; }
}  // namespace Moment
