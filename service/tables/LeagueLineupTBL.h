#pragma once
#include "cards/tables/PlayerTBL.h"
#include "foundation/tables/Table.h"

namespace Service {
struct LeagueLineupData {
    int teamTID = 0;
    int cardTID = 0;
    int lineupIndex = 0;  // batters and pitchers each count from 0
    PlayerPosition position{};

    COLUMNS(teamTID, cardTID, lineupIndex, position, Skip(4))
};

// Who plays for the clubs of the league.
class LeagueLineupTBL : public GroupTable<LeagueLineupTBL, LeagueLineupData, &LeagueLineupData::teamTID> {
public:
    LeagueLineupTBL() : GroupTable("SeasonLineup") {}
};
}  // namespace Service
