#pragma once
#include "foundation/tables/Table.h"

struct RankBreakerStandardData {
    int TID = 0;
    int stringMainMenu = 0;

    COLUMNS(TID, Skip(2), stringMainMenu)
};

// What the rankers are measured by.
class RankBreakerStandardTBL
    : public KeyedTable<RankBreakerStandardTBL, RankBreakerStandardData, &RankBreakerStandardData::TID> {};
