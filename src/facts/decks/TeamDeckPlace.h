#pragma once
#include "net/wire/Fields.h"

namespace Net {
// A place for a deck, as the service tells it.
struct A_TEAM_DECK {
    int32_t slotNumber = 0;
    bool isOpen = false;
    int32_t deckTID = 0;
    WIRE(slotNumber, isOpen, deckTID)
};
}  // namespace Net
