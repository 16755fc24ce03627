#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "tools/pack/Column.h"
#include "tools/pack/Mistakes.h"

// A table as people write it: a line of column names, a line of column types, then its rows.
class Table {
public:
    Table(std::string file, std::string bytes, Mistakes& mistakes);
    Table(const Table&) = delete;
    Table& operator=(const Table&) = delete;

    // References name a row by its first id, whatever stands in the others.
    bool Has(std::string_view id) const { return firstIds_.contains(std::string(id)); }
    // Its rows alone, as the game reads them.
    std::string Packed() const;
    // Calls `check` for each cell that means something outside of this table; it returns what is wrong.
    using Check = std::function<std::string(const Column& column, std::string_view cell)>;
    void CheckReferences(const Check& check) const;
    // It adds its rows to those of another, so it has the same columns and ids of its own.
    void CheckAddsTo(const Table& other) const;

private:
    struct Row {
        size_t line;
        std::string_view text;
    };

    void ReadLines();
    void ReadColumns();
    void CheckRow(const Row& row);
    void Wrong(const Row& row, const std::string& text) const { mistakes_.Add(file_, row.line, text); }
    const Column& ColumnOf(size_t cell) const { return columns_[std::min(cell, columns_.size() - 1)]; }

    std::string file_, bytes_;
    Mistakes& mistakes_;
    std::string_view names_;    // of its columns
    std::string_view version_;  // a few tables begin with "Ver." and a number
    std::vector<Column> columns_;
    std::vector<Row> rows_;
    std::unordered_map<std::string, size_t> ids_;  // and their lines
    std::unordered_set<std::string> firstIds_;
};
