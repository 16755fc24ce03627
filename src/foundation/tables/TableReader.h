#pragma once
#include <string>
#include <string_view>

#include "foundation/tables/Cells.h"

// Reads a table's file line by line where it lies in memory. Tables have no header, no quotes and no empty lines: the
// first one ends them.
class TableReader {
public:
    TableReader() = default;
    // A text in memory; the name is for messages.
    TableReader(std::string_view name, std::string_view text);

    // "Player" opens tables/Player.csv; false when there is none.
    bool Open(std::string_view file);
    void Close() { *this = {}; }

    bool ReadLine(std::string_view& line);
    bool ReadLine(Cells& cells);
    // Some files begin with "Ver.2". Others are of version 0, and their first line stays to be read.
    bool ReadVersion(int& version);

    // No fewer than the lines that are left.
    size_t CountLines() const;

private:
    std::string name;
    std::string_view rest;
    int line = 0, version = 0;
};
