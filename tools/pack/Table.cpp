/*
 * Reads a table from CSV text, checks it and gives its rows back for the game. The constructor
 * works in a fixed order: lines, then columns from the lines at the top, then each row against the
 * columns. Without usable columns it stops before the rows, and columns_ stays empty. Rows and
 * names are views into bytes_, so that text must stay as it is. Checks against other content come
 * later, through CheckReferences and CheckAddsTo.
 */
#include "tools/pack/Table.h"

#include <algorithm>

#include "runtime/base/Error.h"
#include "runtime/base/Utf.h"

namespace {
// "a,,b" gives three cells, "a," gives two, and an empty line gives one empty cell. Quotes have no
// meaning here.
std::vector<std::string_view> Cells(std::string_view line) {
    std::vector<std::string_view> cells;
    for (size_t comma; (comma = line.find(',')) != line.npos; line.remove_prefix(comma + 1))
        cells.push_back(line.substr(0, comma));
    cells.push_back(line);
    return cells;
}

std::string Quoted(std::string_view cell) { return '"' + std::string(cell) + '"'; }
}  // namespace

Table::Table(std::string file, std::string bytes, Mistakes& mistakes)
    : file_(std::move(file)), bytes_(std::move(bytes)), mistakes_(mistakes) {
    ReadLines();
    ReadColumns();
    if (columns_.empty()) return;
    for (auto& row : rows_) CheckRow(row);
}

void Table::ReadLines() {
    std::string_view left = bytes_;
    if (left.starts_with("\xEF\xBB\xBF")) left.remove_prefix(3);
    size_t emptyLine = 0;
    for (size_t line = 1; !left.empty(); ++line) {
        auto text = left.substr(0, left.find_first_of("\r\n"));
        left.remove_prefix(text.size());
        left.remove_prefix(left.starts_with("\r\n") ? 2 : std::min<size_t>(1, left.size()));
        if (text.empty()) {
            if (!emptyLine) emptyLine = line;
        } else if (emptyLine) {
            mistakes_.Add(file_, emptyLine, "is empty, and the game stops reading there. Remove the line.");
            return;
        } else if (!Utf::IsValid(text)) {
            mistakes_.Add(file_, line, "has letters that are not UTF-8. Save the table in that encoding.");
            return;
        } else {
            rows_.push_back({line, text});
        }
    }
}

void Table::ReadColumns() {
    if (!rows_.empty() && rows_[0].text.starts_with("Ver.")) {
        version_ = rows_[0].text;
        rows_.erase(rows_.begin());
    }
    if (rows_.size() < 2) {
        mistakes_.Add(file_, "needs two lines at its top: the names of its columns, then their types.");
        return;
    }
    // How code calls a row is for cmake/TextNames.py alone: the game doesn't get that column.
    if (rows_[1].text.ends_with(",name")) {
        // Counted before the loop, since the loop cuts the line of types too. With the types
        // "id,text,name" the row "7,Hi,hello" becomes "7,Hi".
        const size_t columns = Cells(rows_[1].text).size();
        for (auto& row : rows_)
            if (Cells(row.text).size() == columns) row.text = row.text.substr(0, row.text.rfind(','));
    }
    names_ = rows_[0].text;
    auto names = Cells(names_), types = Cells(rows_[1].text);
    if (names.size() != types.size()) {
        Wrong(rows_[1],
              "has " + std::to_string(types.size()) + " types for " + std::to_string(names.size()) + " columns.");
        return;
    }
    try {
        for (size_t i = 0; i < names.size(); ++i) columns_.emplace_back(std::string(names[i]), types[i]);
    } catch (const Error& error) {
        Wrong(rows_[1], error.what());
        // The first few columns alone would be misleading: with none at all, the constructor
        // leaves the rows unchecked.
        columns_.clear();
    }
    // This drops only the views: names_ still points into bytes_.
    rows_.erase(rows_.begin(), rows_.begin() + 2);
}

void Table::CheckRow(const Row& row) {
    auto cells = Cells(row.text);
    bool repeats = columns_.back().repeats;
    // A repeating last column may be left out. With three columns of which the last repeats, two
    // cells are enough and five are fine too.
    if (cells.size() < columns_.size() - repeats) {
        return Wrong(row, "has " + std::to_string(cells.size()) + " cells for " + std::to_string(columns_.size()) +
                              " columns: " + columns_[cells.size()].name + " is missing.");
    }
    if (cells.size() > columns_.size() && !repeats) {
        return Wrong(
            row,
            "has " + std::to_string(cells.size()) + " cells for " + std::to_string(columns_.size()) +
                " columns. Is there a comma in a text? It ends the cell, with or without quotes: write ， instead.");
    }
    std::string id;
    for (size_t i = 0; i < cells.size(); ++i) {
        auto& column = ColumnOf(i);
        // The first wrong cell ends the check of its row, whose id is then not entered, neither
        // for references nor for finding doubles.
        if (auto wrong = column.Wrong(cells[i]))
            return Wrong(row, column.name + ": " + Quoted(cells[i]) + " " + *wrong + ".");
        // Several id columns make one id: the cells 7 and 2 become "7,2". So "7,2" and "7,3" may
        // stand in one table, and both can be referred to as 7. No cell contains a comma, so
        // joined ids can't be confused.
        if (column.kind == "id") id += (id.empty() ? "" : ",") + std::string(cells[i]);
    }
    if (id.empty()) return;
    firstIds_.insert(id.substr(0, id.find(',')));
    auto [known, isNew] = ids_.emplace(id, row.line);
    if (!isNew) Wrong(row, "has the id " + id + " of line " + std::to_string(known->second) + ". Give it another.");
}

std::string Table::Packed() const {
    std::string text;
    text.reserve(bytes_.size());
    auto add = [&](std::string_view line) { text.append(line).push_back('\n'); };
    if (!version_.empty()) add(version_);
    for (auto& row : rows_) add(row.text);
    return text;
}

void Table::CheckReferences(const Check& check) const {
    auto refers = [](auto& column) { return column.kind == "ref" || column.kind == "sprite" || column.kind == "file"; };
    // An empty columns_ ends here as well, and ColumnOf needs at least one column.
    if (std::ranges::none_of(columns_, refers)) return;
    for (auto& row : rows_) {
        auto cells = Cells(row.text);
        for (size_t i = 0; i < cells.size(); ++i) {
            auto& column = ColumnOf(i);
            if (!refers(column) || column.None(cells[i])) continue;
            if (auto wrong = check(column, cells[i]); !wrong.empty()) Wrong(row, column.name + ": " + wrong);
        }
    }
}

void Table::CheckAddsTo(const Table& other) const {
    if (names_ != other.names_) mistakes_.Add(file_, 1, "has other columns than " + other.file_ + ".");
    for (auto& [id, line] : ids_)
        if (auto known = other.ids_.find(id); known != other.ids_.end())
            mistakes_.Add(
                file_, line,
                "has the id " + id + " of " + other.file_ + ":" + std::to_string(known->second) + ". Give it another.");
}
