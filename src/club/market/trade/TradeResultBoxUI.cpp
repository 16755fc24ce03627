#include "club/market/trade/TradeResultBoxUI.h"

#include "cardviews/card/PlayerCard.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Recruit.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(TradeResultBoxUI)
POPUP(TradeResultBoxUI, 90, Popup::Page, 920, UIResc(10019))

void TradeResultBoxUI::Open(SetInfo setInfo) {
    auto box = MainUI::Open<TradeResultBoxUI>(UI::TradeResultBoxUI);
    if (!box) return;
    box->setInfo = std::move(setInfo);
    box->Apply();
    AppSound::PlayUISound(UIEffectSound::CardEffect);
}

void TradeResultBoxUI::Close() {
    if (auto box = MainUI::GetUI<TradeResultBoxUI>(UI::TradeResultBoxUI); box && box->isActive()) box->ClosePopup();
}

void TradeResultBoxUI::Apply() {
    UIUtil::SetActive(fx_General, !setInfo.isSpecial);
    UIUtil::SetActive(fx_Special, setInfo.isSpecial);
    UIUtil::SetText(text_Notice, setInfo.isSpecial ? Texts::specialTrade : Texts::newPlayerForYourClub);
    card->SetPlayer(setInfo.cardTID);
    card->SetActiveCondition(false);
}

void TradeResultBoxUI::ClosePopup() {
    MainUI::InactiveUI(UI::TradeResultBoxUI);
    setInfo.onClose();
}

// Who goes back also leaves the trade.
bool TradeResultBoxUI::Shuts() {
    ClosePopup();
    return false;
}
