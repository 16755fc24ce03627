#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct NeighbourData {
    int accountID = 0;
    std::string name;
    int64_t exp = 0;
    int emblemTID = 0;
    int strength = 0;  // the overall of his club

    COLUMNS(accountID, name, exp, emblemTID, strength)
};

// Invented people.
class NeighbourTBL : public KeyedTable<NeighbourTBL, NeighbourData, &NeighbourData::accountID> {};

struct NeighbourDeedData {
    int hofTID = 0, accountID = 0;
    int total = 0, monthly = 0;

    COLUMNS(hofTID, accountID, total, monthly)
};

// What they have done for the records of the hall of fame: in all, and in a usual month.
class NeighbourDeedTBL : public GroupTable<NeighbourDeedTBL, NeighbourDeedData, &NeighbourDeedData::hofTID> {};
}  // namespace Service
