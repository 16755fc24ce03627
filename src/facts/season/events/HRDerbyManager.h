#pragma once
#include <vector>

#include "facts/season/awards/AwardRules.h"
#include "runtime/object/Shared.h"

class BatterRecord;

namespace Match {
class HRDerby;
}

namespace MyClub::Season {
class PlayerRecRanking;
class TeamManager;

// The entrants of the derby: the best slugger of the player's team, however he ranks, and the best of the others.
struct HomerunRankers {
    static constexpr size_t maxCount = 8;

    bool Apply(const PlayerRecRanking& ranking, int userTeamID);  // false when there aren't enough

    std::vector<Shared<BatterRecord>> rankers;  // by their home runs
};

// A duel that is decided.
struct HRDerbyScore {
    int awayCount = 0, homeCount = 0;
    float awayDistance = 0, homeDistance = 0;
};

// Lays out the derby of a season. False, from any of these, for what doesn't fit its bracket.
class HRDerbyManager {
public:
    HRDerbyManager();
    bool ApplyRankers(const std::vector<HRDerbyEntrant>& entrants, const TeamManager& teamMgr);  // the best is number 1
    // Of whole rounds, in the order of the bracket. The last one stays open while one of its duels is level.
    bool ApplyScores(const std::vector<HRDerbyScore>& duels);
    bool ApplyRoundFinish();  // and goes on to the next

    Shared<Match::HRDerby> hrDerby;
};
}  // namespace MyClub::Season
