#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct MatchRewardData {
    int innings = 0;  // 0 is the tie-break
    int winExp = 0, drawExp = 0, loseExp = 0;

    COLUMNS(innings, winExp, drawExp, loseExp)
};

// What a match of each length pays.
class MatchRewardTBL : public KeyedTable<MatchRewardTBL, MatchRewardData, &MatchRewardData::innings> {};
}  // namespace Service
