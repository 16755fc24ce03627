#include "club/season/autoplay/MyClubSeasonAutoPlayUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonAutoPlayUI)
POPUP(MyClubSeasonAutoPlayUI, 4, Popup::Page, 1010, UIResc("Season", "MyClubSeasonAutoPlayUI"), true)

static Ref<MyClubSeasonAutoPlayUI> AutoPlayScreen() {
    return MainUI::GetUI<MyClubSeasonAutoPlayUI>(UI::MyClubSeasonAutoPlayUI);
}

MyClub::AutoPlayInfo MyClubSeasonAutoPlayUI::GetSetInfo() {
    auto screen = AutoPlayScreen();
    return screen ? screen->autoInfo : MyClub::AutoPlayInfo();
}

void MyClubSeasonAutoPlayUI::Active(const MyClub::AutoPlayInfo& info) {
    auto screen = MainUI::Open<MyClubSeasonAutoPlayUI>(UI::MyClubSeasonAutoPlayUI);
    if (screen) screen->Apply(info);
}

void MyClubSeasonAutoPlayUI::SetIngame(bool isIngame) {
    if (auto screen = AutoPlayScreen()) screen->ApplyPlace(isIngame);
}

// In a match it stands between the scoreboard and the buttons, elsewhere between the title and the money. The details
// of a match take all that room for as long as they are there.
void MyClubSeasonAutoPlayUI::ApplyPlace(bool isIngame) {
    constexpr float besideScoreboard = -22, besideTitle = -232;
    UIUtil::SetActive(go_Block, !isIngame);
    const bool isDetail = isIngame && Match::Instance::gameMgr && Match::Instance::gameInfo().isShowSimulation;
    UIUtil::SetActive(go_Bar, !isDetail);
    auto& rect = *go_Bar->rect();
    rect.SetPosition({isIngame ? besideScoreboard : besideTitle, rect.Position().y});
}

void MyClubSeasonAutoPlayUI::Close() { MainUI::InactiveUI(UI::MyClubSeasonAutoPlayUI); }

void MyClubSeasonAutoPlayUI::Apply(const MyClub::AutoPlayInfo& info) {
    autoInfo = info;
    ApplyPlace(false);
    UIUtil::SetText(text_Count, Texts::gameOfAutoPlay, info.curPlayCount, info.maxPlayCount);
    UIUtil::SetSlider(slider_Count, float(info.curPlayCount), 0, float(info.maxPlayCount));
}

void MyClubSeasonAutoPlayUI::OnClickBreak() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    autoInfo.onBreakAction();
}
