#include "club/market/auction/boxes/AuctionPopupCardUI.h"

#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(AuctionPopupCardUI)

void AuctionPopupCardUI::Apply(const Shared<PlayerBase>& playerBase) {
    UnitCardUI::Apply(playerBase);
    if (auto card = detailCard())
        card->onLongPress.Set([](const Shared<PlayerBase>& held) { PlayerDetailBoxUI::Open({.pBase = held}); });
}
