#include "club/season/start/MyClubSeasonStartOkBoxUI.h"

#include "club/season/start/SeasonLevelUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(MyClubSeasonStartOkBoxUI)

void MyClubSeasonStartOkBoxUI::Open(SetInfo info) {
    constexpr int resc = 10025, depth = 920;
    auto box = MainUI::ActiveUI<MyClubSeasonStartOkBoxUI>(UI::MyClubSeasonStartOkBoxUI, UIResc(resc), depth);
    box->levelUI->Apply(info.selectLevel);
    box->mSetInfo = std::move(info);
}

void MyClubSeasonStartOkBoxUI::Close() { MainUI::InactiveUI(UI::MyClubSeasonStartOkBoxUI); }

void MyClubSeasonStartOkBoxUI::OnClickSeasonStart() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    mSetInfo.onSeasonStart(mSetInfo.selectLevel);
    Close();
}

void MyClubSeasonStartOkBoxUI::OnClickCancelStart() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Close();
}
