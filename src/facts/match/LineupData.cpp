/*
 * Takes a card's batting and pitching places into a small value, and exchanges such places between
 * two players. The swaps build on each other: SwapPlayer calls SwapPitcher, which calls
 * SwapDefensePosition. None of them moves cardTID, so the player stays and his places change.
 */
#include "facts/match/LineupData.h"

#include "cards/PlayerBase.h"

namespace Match {
// batter_pos reads batter_idx, so batter_idx has to stay declared before it.
LineupData::LineupData(const PlayerBase& card)
    : cardTID(card.cardTID()),
      batter_idx(card.batterIndex),
      batter_pos(batter_idx < battingOrderCount ? card.batterPosition : PlayerPosition::Max),
      pitcher_idx(card.pitcherIndex),
      pitcher_pos(card.pitcherPosition) {}

bool LineupData::operator==(const LineupData& other) const {
    return batter_idx == other.batter_idx && batter_pos == other.batter_pos && pitcher_idx == other.pitcher_idx &&
           pitcher_pos == other.pitcher_pos;
}

bool LineupData::IsPitcherPosition() const {
    using enum PlayerPosition;
    return pitcher_pos == P || pitcher_pos == SP || pitcher_pos == RP || pitcher_pos == CP;
}

void LineupData::SwapPlayer(LineupData& a, LineupData& b) {
    SwapPitcher(a, b);
    std::swap(a.pitcher_pos, b.pitcher_pos);
}

void LineupData::SwapPitcher(LineupData& a, LineupData& b) {
    SwapDefensePosition(a, b);
    std::swap(a.batter_idx, b.batter_idx);
    std::swap(a.pitcher_idx, b.pitcher_idx);
}

void LineupData::SwapDefensePosition(LineupData& a, LineupData& b) { std::swap(a.batter_pos, b.batter_pos); }
}  // namespace Match
