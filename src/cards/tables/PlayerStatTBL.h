/*
 * Gives the ratings of a card: its overall, its main stats and the detailed stats.
 */
#pragma once
#include "cards/PlayerStat.h"
#include "foundation/tables/Table.h"

struct PlayerStatData {
    int cardTID = 0;
    int overall = 0;
    std::array<int, +PlayerStat::Max> stats{};
    std::array<int, +PlayerDetailStat::Max> detailStats{};  // a card is as good as these

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(cardTID, Skip(2), overall);
        // Each stat is followed by two details: stats[1] comes with detailStats[2] and
        // detailStats[3]. The last detail stands alone at the end of the row, so it is read after
        // the loop.
        for (size_t i = 0; i < stats.size(); ++i) cells.Read(stats[i], detailStats[2 * i], detailStats[2 * i + 1]);
        cells.Read(detailStats.back());
    }
};

class PlayerStatTBL : public KeyedTable<PlayerStatTBL, PlayerStatData, &PlayerStatData::cardTID> {};
