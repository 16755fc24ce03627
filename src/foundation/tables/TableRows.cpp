/*
 * Loads rows into one raw block of memory per load. Initialize reads the table's file and LoadText
 * a given text; both end in Load, where MakeRow builds each row from its cells and AddRow hands it
 * to the derived class. A failed load leaves the count at 0 and passes the error on.
 */
#include "foundation/tables/TableRows.h"

#include "foundation/tables/TableReader.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

TableRows::TableRows(std::string_view name, std::string_view file, size_t rowSize)
    : name(name), file_(file.empty() ? name.substr(0, name.rfind("TBL")) : file), rowSize(rowSize) {}

std::string TableRows::ToString() const { return Format("{0}({1})", name, count_); }

bool TableRows::Initialize() {
    TableReader reader;
    return reader.Open(file_) && Load(reader);
}

void TableRows::Destroy() { count_ = 0; }

bool TableRows::Load(TableReader& reader) {
    Destroy();
    auto* row = static_cast<char*>(operator new(reader.CountLines() * rowSize));
    blocks.push_back(row);
    Cells cells;
    line = &cells;
    try {
        // count_ grows after AddRow, so during that call it is still the index of the new row: 0
        // for the first.
        for (; reader.ReadLine(cells); row += rowSize, ++count_) {
            MakeRow(row, cells);
            AddRow(row);
        }
    } catch (...) {
        Destroy();
        throw;
    }
    return true;
}

bool TableRows::LoadText(std::string_view text) {
    TableReader reader(file_, text);
    return Load(reader);
}

void TableRows::CheckHeader(std::string_view header, int version) {
    Cells cells(file_, 0, header);
    cells.version = version;
    cells.CheckHeader();
    // It goes to the front because rows() takes the last block, which must stay that of the latest
    // load.
    blocks.insert(blocks.begin(), operator new(rowSize));
    MakeRow(blocks.front(), cells);
}

// line points at a local of Load, so this may only be called while a row is being made or added.
void TableRows::Refuse(std::string_view reason) const { line->FailLine(reason); }

void TableRows::RefuseKey(int key) const { Refuse(Format("another row has the key {0}", key)); }

bool TableRows::HasRows(size_t wanted) {
    if (count_ == wanted) return true;
    Log::Warning(Format("{0}.csv has {1} lines in place of {2}: it is left out", file_, count_, wanted));
    Destroy();
    return false;
}
