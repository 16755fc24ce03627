#include "club/growth/results/PlayerTrainingResetResultBoxUI.h"

#include "cardviews/card/PlayerCard.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(PlayerTrainingResetResultBoxUI)
POPUP(PlayerTrainingResetResultBoxUI, 52, Popup::Page, 970, UIResc(11011))

Ref<PlayerTrainingResetResultBoxUI> PlayerTrainingResetResultBoxUI::Open(const Shared<PlayerBase>& before,
                                                                         const Shared<PlayerBase>& after) {
    if (!before || !after) return {};
    auto box = MainUI::Open<PlayerTrainingResetResultBoxUI>(UI::PlayerTrainingResetResultBoxUI);
    if (!box) return {};
    box->curCard = after;
    box->uiCard->SetPlayer(before);
    box->Begin();
    AppSound::PlayUISound(UIEffectSound::CardNormal);
    return box;
}

void PlayerTrainingResetResultBoxUI::OnCardChange() { uiCard->SetPlayer(curCard); }
