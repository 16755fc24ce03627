/*
 * Finds a club's pictures by going through the rows in order, as the key is the team.
 */
#include "cards/tables/TeamResourceTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(TeamResourceTBL)

Row<TeamResourceData> TeamResourceTBL::GetDataFromGroupTID(int teamGroupTID) {
    return FirstThat([&](auto& row) { return row.teamGroupTID == teamGroupTID; });
}
