#pragma once
#include "foundation/tables/Table.h"

class PlayerBase;

struct MyClubLineupDefineData {
    int TID = 0;
    std::array<int, 14> batters{};  // by slot; above 0 it belongs to the set
    std::array<int, 11> pitchers{};
    int stringID = 0;

    bool IsAdjust(const PlayerBase& card) const;  // he stands in one of its slots
    bool IsIncludedOnly(bool isPitcher) const;    // a set of both kinds is neither

    COLUMNS(TID, batters, pitchers, stringID)
};

// Named sets of the lineup's slots, which coaches, uniforms and patches help.
class MyClubLineupDefineTBL
    : public KeyedTable<MyClubLineupDefineTBL, MyClubLineupDefineData, &MyClubLineupDefineData::TID> {
public:
    using KeyedTable::GetDatas;
    static std::vector<Row<Data>> GetDatas(std::span<const int> TIDs, bool isPitcher);
};
