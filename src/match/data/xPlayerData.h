#pragma once
#include <array>
#include <map>

#include "cards/PlayerStat.h"

namespace Match {
// A player as he is sent to a match. Bonuses to his ratings stand under the keys of a card's status, one byte each.
class xPlayerData {
public:
    void SetAddStat(int key, PlayerDetailStat stat, int value) { addStats[key].at(size_t(stat)) = value & 0xFF; }
    void AddAddStat(int key, PlayerDetailStat stat, int value) { addStats[key].at(size_t(stat)) += value & 0xFF; }

    int uniqueID = 0, cardTID = 0;
    float useStamina = 0, fatigue = 0;
    int condition = 0;
    int batter_pos = -1, batter_idx = -1, pitcher_pos = -1, pitcher_idx = -1;
    std::map<int, std::array<int, +PlayerDetailStat::Max>> addStats;
};
}  // namespace Match
