#include "club/season/flow/MyClubSeasonLoadingUI.h"

#include "club/scene/MyClubSceneUI.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(MyClubSeasonLoadingUI)

Ref<MyClubSeasonLoadingUI> MyClubSeasonLoadingUI::Open(MyClubSceneUI& sceneUI) {
    auto screen = sceneUI.ActiveSubSceneUI<MyClubSeasonLoadingUI>(MyClubSceneUI::UIType::SeasonLoading);
    screen->Enter();
    return screen;
}

void MyClubSeasonLoadingUI::Enter(int modeText) {
    MainTopUI::Hide();
    isDone = false;
    UIUtil::SetText(text_Mode, modeText);
    TurnDots();
}

void MyClubSeasonLoadingUI::SetMessage(int stringID) { SetMessage(AppString::GetString(stringID)); }

void MyClubSeasonLoadingUI::SetMessage(std::string_view text) {
    if (!isDone) UIUtil::SetText(text_State, text);
}

void MyClubSeasonLoadingUI::OnFrame() {
    if (Clock::UnscaledTime() >= nextDotAt) TurnDots();
}

void MyClubSeasonLoadingUI::TurnDots() {
    constexpr int states = 3;
    constexpr double seconds = 0.5;
    nextDotAt = Clock::UnscaledTime() + seconds;
    animationTime = (animationTime + 1) % states;
    std::string dots;
    for (int i = 0; i < animationTime; ++i) dots += AppString::GetString(Texts::loadingDot);
    UIUtil::SetText(text_Dots, dots);
}
