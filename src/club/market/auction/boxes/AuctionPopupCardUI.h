#pragma once
#include "cardviews/card/UnitCardUI.h"

// The card that a box of the auction is about. Held, it tells all about its player.
class AuctionPopupCardUI : public UnitCardUI {
public:
    void Apply(const Shared<PlayerBase>& playerBase);

    FIELDS(UnitCardUI)
};
