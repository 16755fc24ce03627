#include "match/screens/board/PlayerCardSlot.h"

#include "runtime/object/Reflect.h"

COMPONENT(PlayerCardSlot)

void PlayerCardSlot::SetPlayer(const Shared<PlayerBase>& player) {
    if (card) return card->SetPlayer(player);
    card = Card::Utility::CreatePlayerCard_Normal(player, &object());
    card->SetRaycastTarget(false);  // a click on it is one on its panel
}
