#pragma once
#include <vector>

#include "foundation/tables/Table.h"
#include "runtime/object/Shared.h"

class BatterRecord;

namespace Match {
class HRDerby;
}

struct SeasonHomerunTournament {
    int round = 0, index = 0;
    int player01 = 0, player02 = 0;  // entrants; from the second round on, the duels whose winners meet

    COLUMNS(round, index, player01, player02)
};

// Who meets whom in the home run derby.
class SeasonHomerunTournamentTBL : public ListTable<SeasonHomerunTournamentTBL, SeasonHomerunTournament> {};

namespace MyClub::Season {
class PlayerRecRanking;
class TeamManager;

// The entrants of the derby: the best slugger of the player's team, however he ranks, and the best of the others.
struct HomerunRankers {
    static constexpr size_t maxCount = 8;

    bool Apply(const PlayerRecRanking& ranking, int userTeamID);  // false when there aren't enough

    std::vector<Shared<BatterRecord>> rankers;  // by their home runs
};

// Lays out the derby of a season.
class HRDerbyManager {
public:
    HRDerbyManager();
    bool ApplyRankers(const HomerunRankers& entrants, const TeamManager& teamMgr);  // the best gets number 1
    bool ApplyRoundFinish();

    Shared<Match::HRDerby> hrDerby;
};
}  // namespace MyClub::Season
