#pragma once
#include <algorithm>
#include <span>

#include "foundation/tables/Columns.h"
#include "foundation/tables/RowMap.h"
#include "foundation/tables/TableRows.h"

// The name of a class, "GameURLTBL".
template <class T>
constexpr std::string_view ClassName() {
    std::string_view name = __PRETTY_FUNCTION__;
    name = name.substr(name.rfind("T = ") + 4);
    name = name.substr(0, name.find_first_of(";]"));
    return name.substr(name.rfind(':') + 1);
}

// The tables of the game derive from one of these; docs/tables.md shows how. What takes long to compile is done once,
// by TABLE in the table's .cpp.

// Rows in the order of the file.
template <class Self, class RowData>
class ListTable : public TableRows {
public:
    using Data = RowData;

    static Self& Inst();
    static std::span<const Data> GetDatas() {
        const ListTable& table = Inst();
        return {static_cast<const Data*>(table.rows()), table.count()};
    }
    template <class Test>
    static Row<Data> FirstThat(Test fits) {
        auto rows = GetDatas();
        auto found = std::ranges::find_if(rows, fits);
        return found == rows.end() ? nullptr : &*found;
    }

protected:
    explicit ListTable(std::string_view file = {}) : TableRows(ClassName<Self>(), file, sizeof(Data)) {}

    // Sees each row once it was read, for look-ups of the table's own. Destroy empties them.
    virtual void AddData(const Data& row) {}

private:
    void MakeRow(void* memory, Cells& cells) final;
    void AddRow(const void* row) final { AddData(*static_cast<const Data*>(row)); }
};

enum class Repeats { Refused, Allowed };

// Rows by a key: a field of theirs, or a function without arguments. With repeats, the first row of a key is found.
template <class Self, class RowData, auto key, Repeats repeats = Repeats::Refused>
class KeyedTable : public ListTable<Self, RowData> {
public:
    static Row<RowData> GetData(int wanted) { return Self::Inst().byKey.Find(wanted); }

    void Destroy() override {
        TableRows::Destroy();
        byKey.Clear();
    }

protected:
    using ListTable<Self, RowData>::ListTable;

    void AddData(const RowData& row) override {
        int value = int(std::invoke(key, row));
        if (!byKey.Add(value, row) && repeats == Repeats::Refused) this->RefuseKey(value);
    }

private:
    RowMap<RowData> byKey;
};

// Several rows to a key.
template <class Self, class RowData, auto key>
class GroupTable : public ListTable<Self, RowData> {
public:
    using ListTable<Self, RowData>::GetDatas;
    static RowList<RowData> GetDatas(int wanted) { return Self::Inst().groups.Find(wanted); }

    void Destroy() override {
        TableRows::Destroy();
        groups.Clear();
    }

protected:
    using ListTable<Self, RowData>::ListTable;

    void AddData(const RowData& row) override { groups.Add(int(std::invoke(key, row)), row); }

private:
    RowLists<RowData> groups;
};

template <class Value>
struct DefineData {
    Value value{};

    COLUMNS(value)
};

// One value a line, each for a member of an enum that ends with Max. A file with another number of lines is left out.
template <class Self, class Define, class Value = int>
class DefineTable : public ListTable<Self, DefineData<Value>> {
public:
    // 0 where the table has none.
    static Value GetData(Define define) {
        auto values = Self::GetDatas();
        return size_t(define) < values.size() ? values[size_t(define)].value : Value();
    }

    bool Load(TableReader& reader) override { return TableRows::Load(reader) && this->HasRows(size_t(Define::Max)); }

protected:
    using ListTable<Self, DefineData<Value>>::ListTable;
};
