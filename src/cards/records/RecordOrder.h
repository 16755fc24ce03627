#pragma once
#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/PlayerRecord.h"

// The orders of rankings and box scores. Each tells whether the first record comes before the second.
namespace RecordOrder {
// The best first. Among equal batters fewer at-bats are better, among equal pitchers more outs.
bool CompareBy(UnitEnum::PlayerRecord kind, const BatterRecord& a, const BatterRecord& b);
bool CompareBy(UnitEnum::PlayerRecord kind, const PitcherRecord& a, const PitcherRecord& b);

inline bool CompareByTeam(const IRecord& a, const IRecord& b) { return a.teamTID < b.teamTID; }
inline bool CompareByTID(const IRecord& a, const IRecord& b) { return a.cardTID > b.cardTID; }
inline bool CompareByLineupNo(const BatterRecord& a, const BatterRecord& b) {
    return std::pair(a.lineup, a.order) < std::pair(b.lineup, b.order);
}
inline bool CompareByPosition(const PitcherRecord& a, const PitcherRecord& b) { return a.order < b.order; }
}  // namespace RecordOrder
