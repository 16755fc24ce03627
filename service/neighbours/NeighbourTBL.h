#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct NeighbourData {
    int accountID = 0;
    std::string name;
    int64_t exp = 0;
    int emblemTID = 0;
    int strength = 0;  // of his club, over the years

    COLUMNS(accountID, name, exp, emblemTID, strength)
};

// Invented people.
class NeighbourTBL : public KeyedTable<NeighbourTBL, NeighbourData, &NeighbourData::accountID> {};

struct NeighbourDeedData {
    int type = 0;  // as missions count it
    int times = 0;

    COLUMNS(type, times)
};

// What one of them usually does in the course of a thousand matches.
class NeighbourDeedTBL : public KeyedTable<NeighbourDeedTBL, NeighbourDeedData, &NeighbourDeedData::type> {};
}  // namespace Service
