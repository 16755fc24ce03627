#pragma once
#include "foundation/tables/Table.h"

// Rows that are found by a kind of card and one more number of theirs. Only an exact match counts, and the first.
template <class Self, class RowData, auto number>
class KindTable : public GroupTable<Self, RowData, &RowData::cardKindTID> {
public:
    static Row<RowData> GetData(int cardKindTID, int wanted) {
        for (auto& row : Self::GetDatas(cardKindTID))
            if (row.*number == wanted) return &row;
        return {};
    }
};
