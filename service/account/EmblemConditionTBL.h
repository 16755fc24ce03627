#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct EmblemConditionData {
    int emblemTID = 0;
    int level = 0;
    int days = 0;  // on which the player came to the lobby

    COLUMNS(emblemTID, level, days)
};

// What a player must have reached before the shop sells him an emblem that has to be earned.
class EmblemConditionTBL : public KeyedTable<EmblemConditionTBL, EmblemConditionData, &EmblemConditionData::emblemTID> {
};
}  // namespace Service
