#include "club/growth/picker/MyClubPromoteSelectCardUI.h"

#include "cardviews/card/PlayerCard.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteSelectCardUI)

void MyClubPromoteSelectCardUI::Init() {
    cardUI->onClickCard.Set(Bind(this, [this](Shared<PlayerBase>) { onClick(); }));
    cardUI->onClickEmpty = Bind(this, [this] { onClick(); });
    OnActivePopup(false);
}

void MyClubPromoteSelectCardUI::Apply(const Shared<PlayerBase>& card) {
    pBase = card;
    if (card)
        cardUI->SetPlayer(card);
    else
        cardUI->SetEmpty();
}

void MyClubPromoteSelectCardUI::OnActivePopup(bool show) { UIUtil::SetActive(popupUI, show); }
