#include "club/season/autoplay/MyClubSeasonAutoPlayUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonAutoPlayUI)

static Ref<MyClubSeasonAutoPlayUI> AutoPlayScreen() {
    return MainUI::GetUI<MyClubSeasonAutoPlayUI>(UI::MyClubSeasonAutoPlayUI);
}

MyClub::AutoPlayInfo MyClubSeasonAutoPlayUI::GetSetInfo() {
    auto screen = AutoPlayScreen();
    return screen ? screen->autoInfo : MyClub::AutoPlayInfo();
}

void MyClubSeasonAutoPlayUI::Active(const MyClub::AutoPlayInfo& info) {
    constexpr int depth = 1010;
    auto screen = MainUI::ActiveUI<MyClubSeasonAutoPlayUI>(
        UI::MyClubSeasonAutoPlayUI, UIResc("Season", "MyClubSeasonAutoPlayUI"), depth, true, true);
    if (screen) screen->Apply(info);
}

void MyClubSeasonAutoPlayUI::SetIngame(bool isIngame) {
    if (auto screen = AutoPlayScreen()) UIUtil::SetActive(screen->go_Block, !isIngame);
}

void MyClubSeasonAutoPlayUI::Close() { MainUI::InactiveUI(UI::MyClubSeasonAutoPlayUI); }

void MyClubSeasonAutoPlayUI::Apply(const MyClub::AutoPlayInfo& info) {
    autoInfo = info;
    UIUtil::SetActive(go_Block, true);
    UIUtil::SetText(text_Count, Texts::gameOfAutoPlay, info.curPlayCount, info.maxPlayCount);
    UIUtil::SetSlider(slider_Count, float(info.curPlayCount), 0, float(info.maxPlayCount));
}

void MyClubSeasonAutoPlayUI::OnClickBreak() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    autoInfo.onBreakAction();
}
