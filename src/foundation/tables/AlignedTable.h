/*
 * Keeps a second list of the keyed table's rows, sorted by align as each row is added. It points
 * to the rows and doesn't copy them, so they must stay where they are.
 */
#pragma once
#include <algorithm>

#include "foundation/tables/Table.h"

// A table whose rows are offered in the order of their column `align`.
template <class Self, class RowData, auto key, Repeats repeats = Repeats::Refused>
class AlignedTable : public KeyedTable<Self, RowData, key, repeats> {
    using Keyed = KeyedTable<Self, RowData, key, repeats>;

public:
    static const std::vector<Row<RowData>>& GetListData() { return Self::Inst().aligned; }

    void Destroy() override {
        Keyed::Destroy();
        aligned.clear();
    }

protected:
    template <class Test>
    static Row<RowData> First(Test test) {
        for (auto& row : GetListData())
            if (test(*row)) return row;
        return {};
    }
    void AddData(const RowData& row) override {
        Keyed::AddData(row);
        // Goes before the first greater align, so equal ones keep their order of arrival.
        auto later = std::ranges::find_if(aligned, [&](auto& other) { return other->align > row.align; });
        aligned.insert(later, &row);
    }

private:
    std::vector<Row<RowData>> aligned;
};
