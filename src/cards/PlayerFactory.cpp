/*
 * Turns a design's number into a card, and gives an empty pointer instead of a card without its
 * data.
 */
#include "cards/PlayerFactory.h"

#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

Shared<PlayerBase> PlayerFactory::BuildNewCard(int cardUID, int cardTID) {
    auto design = PlayerTBL::GetData(cardTID);
    if (!design) {
        // Numbers of 0 and below give no card without a warning.
        if (cardTID > 0) Log::Warning(Format("there is no card {0}", cardTID));
        return {};
    }
    auto card = MakeShared<PlayerBase>(cardUID, design);
    return card->playerData() ? card : Shared<PlayerBase>();
}

// The design's number serves as cardUID too, so a PlayerBaseList takes just one such card of each
// design.
Shared<PlayerBase> PlayerFactory::BuildNewCard(int cardTID) { return BuildNewCard(cardTID, cardTID); }

Shared<PlayerBase> PlayerFactory::BuildNewCard(int cardTID, PlayerPosition position, int slotIndex) {
    auto card = BuildNewCard(cardTID);
    if (!card) return {};
    card->SetPosition(position);
    card->SetIndex(slotIndex);
    return card;
}
