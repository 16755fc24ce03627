#pragma once
#include "foundation/tables/Table.h"

struct PlayerCardEffectData {
    int cardKindTID = 0;
    int effectType = 0;  // above 0, opening a pack with such a card is a show
    int orderNo = 0;

    COLUMNS(cardKindTID, effectType, orderNo)
};

// How a new card of a kind is presented.
class PlayerCardEffectTBL
    : public KeyedTable<PlayerCardEffectTBL, PlayerCardEffectData, &PlayerCardEffectData::cardKindTID> {};
