/*
 * Creates a large or small card at this place on first use, then keeps it and passes further
 * players to the same card.
 */
#include "cardviews/card/CardPlace.h"

#include "cardviews/card/PlayerCard.h"
#include "foundation/resources/AppResc.h"
#include "runtime/object/Reflect.h"

COMPONENT(CardPlace)

void CardPlace::SetPlayer(const Shared<PlayerBase>& player) {
    if (!card)
        card = MakeUIWithPrefab<PlayerCard_Base>(&object(),
                                                 isLarge ? AppResc::playerCard_Large() : AppResc::playerCard_Small());
    card->SetPlayer(player);
}
