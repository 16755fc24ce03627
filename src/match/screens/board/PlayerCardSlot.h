#pragma once
#include "cardviews/card/PlayerCard.h"

// The place of a small card in a template. The card is made when there first is somebody to show.
class PlayerCardSlot : public UIBase {
public:
    void SetPlayer(const Shared<PlayerBase>& player);

private:
    Ref<PlayerCard_Normal> card;

    FIELDS(UIBase)
};
