/*
 * Fills and empties the lists of kinds that the table keeps beside its rows.
 */
#include "cards/tables/PlayerDefineKindTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlayerDefineKindTBL)

void PlayerDefineKindTBL::AddData(const Data& row) {
    KeyedTable::AddData(row);
    if (row.isUpgradable) upgradableList.push_back(row.tID);
    if (row.isUpgradeMake) upgradeMakeList.push_back(row.tID);
}

void PlayerDefineKindTBL::Destroy() {
    KeyedTable::Destroy();
    // The lists go with the rows, or a second load would add the same numbers again.
    upgradableList.clear();
    upgradeMakeList.clear();
}
