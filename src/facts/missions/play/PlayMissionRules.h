#pragma once
#include <optional>
#include <vector>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "facts/missions/play/PlayMissionTables.h"

// The goals that a box score proves, and how much of the others it leaves room for. The game counts as it goes, the
// service from the report.
namespace Mission::Play {
// One side of a match: those who took part.
struct BoxScore {
    std::vector<BatterRecord> batters;
    std::vector<PitcherRecord> pitchers;
    int ownScore = 0, otherScore = 0;
    bool isOver = false;
};

bool IsLimit(MissionDefineType goal);                          // the most that a match may bring, not the least
bool IsReached(const MissionPlayTBLData& mission, int count);  // in a match that is over

// Of one batter, in a match or a season; of one player in a match; of a side. None for what isn't counted of him, and
// for a goal that a box score doesn't tell, or not before the end.
std::optional<int> CountOf(MissionDefineType goal, const BatterRecord& batter);
std::optional<int> CountOf(MissionDefineType goal, const BatterRecord& batter, const PitcherRecord& pitcher);
std::optional<int> CountOf(const MissionPlayTBLData& mission, const BoxScore& box);

// The most that the plays can have given, of a goal that only they tell. None for one that nobody counts.
std::optional<int> MostOf(MissionDefineType goal, const BoxScore& box);
}  // namespace Mission::Play
