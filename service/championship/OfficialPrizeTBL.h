#pragma once
#include "foundation/tables/Table.h"
#include "modes/championship/data/ChampionshipTypes.h"

namespace Service {
struct OfficialPrizeData {
    Championship::RankType rank{};
    int gold = 0;

    COLUMNS(rank, gold)
};

// What the places of an official championship are worth.
class OfficialPrizeTBL : public KeyedTable<OfficialPrizeTBL, OfficialPrizeData, &OfficialPrizeData::rank> {};
}  // namespace Service
