#include "facts/market/scout/ScoutTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(MyClubFarmPlayerSlotTBL)
TABLE(MyClubFarmPlayerProbTBL)

float MyClubFarmPlayerProbTBL::GetProbByGroupID(int slotNo, int cardGroupTID) {
    float sum = 0;
    for (auto& row : GetDatas(slotNo))
        if (row.cardGroupTID == cardGroupTID) sum += float(row.probValue);
    return sum;
}
