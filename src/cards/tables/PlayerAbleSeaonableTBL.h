#pragma once
#include "foundation/tables/Table.h"

struct PlayerAbleSeaonableData {
    int cardTID = 0;
    bool isAbleUpgrade = false;

    COLUMNS(cardTID, isAbleUpgrade)
};

// The cards that can be upgraded this season.
class PlayerAbleSeaonableTBL
    : public KeyedTable<PlayerAbleSeaonableTBL, PlayerAbleSeaonableData, &PlayerAbleSeaonableData::cardTID> {};
