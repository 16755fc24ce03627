#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefineEnhanceData {
    int cardKindTID = 0;
    int upgrade = 0;
    int maxUpgrade = 0;

    bool isUpgrade() const { return upgrade == 1; }

    COLUMNS(cardKindTID, Skip(), upgrade, maxUpgrade)
};

// How far the cards of a kind can be enhanced.
class PlayerDefineEnhanceTBL : public KeyedTable<PlayerDefineEnhanceTBL, PlayerDefineEnhanceData,
                                                 &PlayerDefineEnhanceData::cardKindTID, Repeats::Allowed> {};
