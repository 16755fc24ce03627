#include "cardviews/lineup/list/BaseLineupCardUI.h"

#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(BaseLineupCardUI)

void BaseLineupCardUI::OnCreated() {
    cardUI->onClickCard.Set(Bind(this, [this](Shared<PlayerBase> card) { onSelectPlayer(card); }));
    cardUI->onClickEmpty = Bind(this, [this] { onSelectEmpty(); });
    EnableLongPress(true);
}

int BaseLineupCardUI::cardUID() const { return playerBase ? playerBase->cardUID : 0; }

void BaseLineupCardUI::Show(const Shared<PlayerBase>& card) {
    playerBase = card;
    cardUI->SetActive(bool(card));
    SetCard();
    cardUI->SetSelected(false);
    cardUI->SetCompared(false);
}

void BaseLineupCardUI::SetCard() {
    if (playerBase) cardUI->SetPlayer(playerBase);
}

void BaseLineupCardUI::SetSelect(bool value, LineupUI::CardSelect frame) {
    if (frame == LineupUI::CardSelect::Sub)
        cardUI->SetCompared(value);
    else
        cardUI->SetSelected(value);
}

void BaseLineupCardUI::EnableLongPress(bool value) {
    cardUI->onLongPress.RemoveAllListeners();
    if (value) cardUI->onLongPress.Set(Bind(this, &BaseLineupCardUI::OnLongPressEvent));
}

void BaseLineupCardUI::OnLongPressEvent(Shared<PlayerBase> card) {
    PlayerDetailBoxUI::Open({.isMyPlayer = detail.isMyPlayer,
                             .isUseTab = detail.isUseTab,
                             .pBase = card,
                             .nTeamTID = detail.teamTID,
                             .onClose = Bind(this, &BaseLineupCardUI::SetCard)});
    onLongPress(card);
}
