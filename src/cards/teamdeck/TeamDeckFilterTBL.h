#pragma once
#include "foundation/tables/Table.h"

struct TeamDeckFilterTBLData {
    int TID = 0;
    int type = 0;
    std::string name;
    int order = 0;
    int parent = 0;  // 0 on the upper level

    COLUMNS(TID, type, name, order, parent)
};

// The two levels of categories by which decks are looked for. A deck's category is an entry of the lower one.
class TeamDeckFilterTBL : public GroupTable<TeamDeckFilterTBL, TeamDeckFilterTBLData, &TeamDeckFilterTBLData::parent> {
public:
    static constexpr int all = 1;  // the entry that lets every deck through

    static RowList<Data> GetParents() { return GetDatas(0); }
    static RowList<Data> GetChild(int parentTID) { return GetDatas(parentTID); }
};
