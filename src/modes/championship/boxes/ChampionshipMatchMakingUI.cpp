#include "modes/championship/boxes/ChampionshipMatchMakingUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipScene.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(ChampionshipMatchMakingUI)
POPUP(ChampionshipMatchMakingUI, 63, Popup::Page, 950, UIResc(2039))

void ChampionshipMatchMakingUI::Open(const std::string& roomName, int seconds, Action<> onCancel) {
    auto box = MainUI::Open<ChampionshipMatchMakingUI>(UI::ChampionshipMatchMakingUI);
    if (!box) return;
    UIUtil::SetText(box->label_RoomName, roomName);
    box->timer.Active(seconds);
    box->onCancel = std::move(onCancel);
}

void ChampionshipMatchMakingUI::Close() { MainUI::InactiveUI(UI::ChampionshipMatchMakingUI); }

void ChampionshipMatchMakingUI::OnFrame() {
    if (timer.isExpire()) {
        Cancel();
        MessageBoxUI::Open(MsgType::Ok, Texts::nobodyFreeToPlay);
    } else if (const int left = int(timer.totalSeconds()) + 1; left != std::exchange(shownSeconds, left)) {
        UIUtil::SetText(label_Time, Texts::secondsLeft, left);
    }
}

void ChampionshipMatchMakingUI::Cancel() {
    SetActive(false);
    onCancel();
}

void ChampionshipMatchMakingUI::OnClickCancel() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Cancel();
}
