#include "cards/PlayerFactory.h"
#include "cardviews/card/PlayerCard.h"
#include "runtime/object/Reflect.h"
#include "ui/LongTouchUI.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(PlayerCard_Base)

void PlayerCard_Base::CardEvent::AddListener(Listener action) {
    if (action) listeners.push_back(std::move(action));
}

void PlayerCard_Base::CardEvent::Set(Listener action) {
    listeners.clear();
    AddListener(std::move(action));
}

void PlayerCard_Base::CardEvent::Invoke(Shared<PlayerBase> card) const {
    auto called = listeners;  // one of them may give the card new ones
    for (auto& listener : called) listener(card);
}

void PlayerCard_Base::SetPlayer(const Shared<PlayerBase>& card) {
    player_ = card;
    SetActive(bool(card));
}

void PlayerCard_Base::SetPlayer(int cardTID) { SetPlayer(PlayerFactory::BuildNewCard(cardTID)); }

bool PlayerCard_Base::isInteractable() const {
    return player_ ? onClickCard.Count() > 0 || onLongPress.Count() > 0 : bool(onClickEmpty);
}

bool PlayerCard_Base::OnPointerDown(const Pointer&) {
    constexpr float ringDelay = 0.3f, ringTime = 0.7f;
    wasHeld = false;
    if (player_ && onLongPress.Count() > 0 && !LongTouchUI::isPlay()) {
        isPressed = true;
        CallLater(&PlayerCard_Base::OnLongPress, longPressTime);
        LongTouchUI::Active(*rectTransform(), ringTime, ringDelay, true);
        if (mPlayTweener && mTweener) mTweener->PlayForward();
    }
    return isInteractable();
}

bool PlayerCard_Base::OnPointerUp(const Pointer&) {
    EndPress();
    return true;
}

bool PlayerCard_Base::OnPointerClick(const Pointer&) {
    // Who held a card wanted to look at it, not to pick it.
    if (wasHeld) {
        wasHeld = false;
        return true;
    }
    if (!player_) {
        onClickEmpty();
        return true;
    }
    bool isHeard = onClickCard.Count() > 0;
    onClickCard.Invoke(player_);
    return isHeard;
}

bool PlayerCard_Base::OnLongTouch(const Pointer&) {
    if (!player_ || onLongPress.Count() == 0) return false;
    onLongPress.Invoke(player_);
    return true;
}

void PlayerCard_Base::EndPress() {
    if (!isPressed) return;
    isPressed = false;
    CancelCall(&PlayerCard_Base::OnLongPress);
    LongTouchUI::Inactive();
    if (!mTweener) return;
    mTweener->Stop();
    mTweener->SetBeginState();
}

void PlayerCard_Base::OnLongPress() {
    EndPress();
    wasHeld = true;
    if (player_) onLongPress.Invoke(player_);
}
