#pragma once
#include <array>
#include <map>

#include "cards/PlayerStat.h"
#include "runtime/object/Shared.h"

class PlayerBase;

namespace Match {
// A player as he is sent to a match. Bonuses to his ratings stand under the keys of a card's status, one byte each.
class xPlayerData {
public:
    using Stats = std::array<int, +PlayerDetailStat::Max>;

    void SetAddStat(int key, const Stats& stats) { addStats[key] = stats; }
    void SetAddStat(int key, PlayerDetailStat stat, int value);
    void AddAddStat(int key, PlayerDetailStat stat, int value);
    Shared<PlayerBase> BuildPlayer() const;  // none for a card that the game doesn't have

    int uniqueID = 0, cardTID = 0;
    float useStamina = 0, fatigue = 0;
    int condition = 0;
    int batter_pos = -1, batter_idx = -1, pitcher_pos = -1, pitcher_idx = -1;
    int batter_order = 0, pitcher_order = 0;  // in which he came into a game that is over
    int exp = 0;
    int trainingCount = -1;  // below 0 he belongs to no club
    bool isAttribute = false;
    std::array<int, 3> attributes{};
    int enhance = 0;
    std::map<int, Stats> addStats;
};
}  // namespace Match
