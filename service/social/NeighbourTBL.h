#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct NeighbourData {
    int accountID = 0;
    std::string name;
    int64_t exp = 0;
    int emblemTID = 0;

    COLUMNS(accountID, name, exp, emblemTID)
};

// Invented players that one can make friends with.
class NeighbourTBL : public KeyedTable<NeighbourTBL, NeighbourData, &NeighbourData::accountID> {};
}  // namespace Service
