#pragma once
#include "facts/championship/data/ChampionshipTypes.h"
#include "foundation/tables/Table.h"

namespace Service {
struct OfficialPrizeData {
    Championship::RankType rank{};
    int gold = 0, weeklyGold = 0;  // of the one cup a week that is greater

    COLUMNS(rank, gold, weeklyGold)
};

// What the places of an official championship are worth.
class OfficialPrizeTBL : public KeyedTable<OfficialPrizeTBL, OfficialPrizeData, &OfficialPrizeData::rank> {};
}  // namespace Service
