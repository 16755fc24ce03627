#pragma once
#include "cards/StatUnit.h"

namespace MyClub {
// The columns of a table as a layer of a card's ratings.
inline StatUnit ToStatUnit(const std::array<int, +PlayerDetailStat::Max>& details) {
    StatUnit bonus;
    bonus.detailStats = details;
    return bonus;
}
}  // namespace MyClub
