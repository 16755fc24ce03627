#pragma once
#include "cards/PlayerPosition.h"

class PlayerBase;

namespace Match {
// Batters 0 to 8 are the order and the others the bench; pitchers 0 to 4 the rotation and the others the bullpen.
inline constexpr int batterCount = 15, battingOrderCount = 9;
inline constexpr int pitcherCount = 11, rotationCount = 5;

inline bool IsFielderPosition(PlayerPosition position) {
    return position >= PlayerPosition::C && position <= PlayerPosition::RF;
}

// A card's places in the lineup, as a match moves them about.
struct LineupData {
    LineupData() = default;
    explicit LineupData(const PlayerBase& card);  // on the bench he has no position, whatever the card says

    bool operator==(const LineupData& other) const;  // the same places, whoever has them
    bool IsSubPosition() const { return batter_idx >= battingOrderCount || pitcher_idx >= rotationCount; }
    bool IsPitcherPosition() const;

    static void SwapPlayer(LineupData& a, LineupData& b);
    static void SwapPitcher(LineupData& a, LineupData& b);  // a reliever stays a reliever
    static void SwapDefensePosition(LineupData& a, LineupData& b);

    int cardTID = 0;
    int batter_idx = -1;
    PlayerPosition batter_pos = PlayerPosition::Max;
    int pitcher_idx = -1;
    PlayerPosition pitcher_pos = PlayerPosition::Max;
};
}  // namespace Match
