#include "modes/championship/custom/room/ChampionshipCustomCheatBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "protocol/championship/Tournament.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/frames/RightSlideFrameUI.h"

COMPONENT(ChampionshipCustomCheatBoxUI)
POPUP(ChampionshipCustomCheatBoxUI, 129, Popup::Page, 950,
      UIResc("Championship", "Custom/ChampionshipCustomCheatBoxUI"))

void ChampionshipCustomCheatBoxUI::Open() {
    auto box = MainUI::Open<ChampionshipCustomCheatBoxUI>(UI::ChampionshipCustomCheatBoxUI);
    if (box) box->frameUI->Open();
}

void ChampionshipCustomCheatBoxUI::Init() {
    frameUI->Init();
    frameUI->onClose.Add(Bind(this, &ChampionshipCustomCheatBoxUI::ClosePopup));
    frameUI->onCloseComplete.Add(Bind(this, [this] { SetActive(false); }));
}

void ChampionshipCustomCheatBoxUI::OnClickWish(int wish) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_CHAMP_TEST(Net::R_CHAMP_TEST::Wish(wish));
}

void ChampionshipCustomCheatBoxUI::OnClickAddPlayer() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_N_CHAMP_TEST_FORCE_REGIST();
}

void ChampionshipCustomCheatBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    ClosePopup();
}

void ChampionshipCustomCheatBoxUI::ClosePopup() { frameUI->Close(); }
