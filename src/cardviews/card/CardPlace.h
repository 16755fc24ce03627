#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class PlayerCard_Base;

// Where a template wants a card: it is made there the first time that somebody is shown.
class CardPlace : public UIBase {
public:
    void SetPlayer(const Shared<PlayerBase>& player);

private:
    bool isLarge = false;
    Ref<PlayerCard_Base> card;

    FIELDS(UIBase, isLarge)
};
