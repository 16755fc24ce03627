#include "lobby/shop/packs/CardPackOpenUI.h"

#include "cardviews/card/UnitCardUI.h"
#include "cardviews/lineup/LineupOfferUI.h"
#include "runtime/object/Reflect.h"
#include "texts/Answers.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(CardPackOpenUI)
POPUP(CardPackOpenUI, 5, Popup::Show, 1001, UIResc(1010))

Ref<CardPackOpenUI> CardPackOpenUI::Get(bool active) {
    return MainUI::Open<CardPackOpenUI>(UI::CardPackOpenUI, active);
}

void CardPackOpenUI::Open(Shop::Cards cardList) {
    auto box = Get(true);
    if (!box) return;
    box->cardList = std::move(cardList);
    box->next = 0;
    box->ApplyNextList();
}

void CardPackOpenUI::SetResult(bool isRemain) {
    if (auto box = Get(MainUI::IsActiveUI(UI::CardPackOpenUI))) box->isRemain = isRemain;
}

void CardPackOpenUI::Close() {
    if (auto box = MainUI::GetUI<CardPackOpenUI>(UI::CardPackOpenUI)) box->ClosePopup();
}

void CardPackOpenUI::ApplyNextList() {
    for (auto& place : uiCards) {
        place->SetActive(next < cardList.size());
        if (place->isActive()) place->Apply(cardList[next]);
        place->SetRaycastTarget(false);
        ++next;
    }
    const bool isLastPage = next >= cardList.size();
    ui_LineupOffer->SetActive(isLastPage);
    if (isLastPage) ui_LineupOffer->Apply(cardList);
}

void CardPackOpenUI::OnClickScreen() { next < cardList.size() ? ApplyNextList() : ClosePopup(); }

void CardPackOpenUI::ClosePopup() {
    if (isRemain) {
        isRemain = false;
        MessageBoxUI::Open(MsgType::Ok, Texts::noRoomForPacks);
    }
    SetActive(false);
}
