#include "cards/tables/TeamResourceTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(TeamResourceTBL)

Row<TeamResourceData> TeamResourceTBL::GetDataFromGroupTID(int teamGroupTID) {
    for (auto& row : GetDatas())
        if (row.teamGroupTID == teamGroupTID) return &row;
    return nullptr;
}
