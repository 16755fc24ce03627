/*
 * Finds the all-star team that belongs to a team's division.
 */
#include "cards/tables/TeamDivisionTBL.h"

#include "cards/tables/TeamListTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(TeamDivisionTBL)

int TeamDivisionTBL::GetAllStarTeamTID(int teamTID) {
    // Each step needs the one before, and a null is passed down to the end as 0. A side of the
    // all-star game ends so too, since its division is 0.
    auto team = TeamListTBL::GetData(teamTID);
    auto club = team ? team->teamGroupData() : nullptr;
    auto division = club ? GetData(club->teamDivision) : nullptr;
    return division ? division->teamTID : 0;
}
