#pragma once
#include "foundation/tables/Table.h"

struct TeamDivisionData {
    int teamDivision = 0;
    int teamTID = 0;  // its all-star team

    COLUMNS(teamDivision, teamTID)
};

class TeamDivisionTBL : public KeyedTable<TeamDivisionTBL, TeamDivisionData, &TeamDivisionData::teamDivision> {
public:
    static Row<Data> GetData(int teamDivision) {
        return teamDivision < 1 ? nullptr : KeyedTable::GetData(teamDivision);
    }
    static int GetAllStarTeamTID(int teamTID);  // of that club's division; 0 for an unknown team
};
