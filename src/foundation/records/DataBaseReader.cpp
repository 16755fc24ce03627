/*
 * Walks the rows of a statement that it doesn't own, reading columns from left to right: each Read
 * moves index on by one, and NextRecord sets it back to 0.
 */
#include "foundation/records/DataBaseReader.h"

#include <sqlite3.h>

#include "runtime/base/Error.h"

using namespace Tavo::DB;

bool DataBaseReader::NextRecord() {
    if (!reader) return false;
    index = 0;
    // Execute has already stepped to this row; stepping again here would skip it.
    if (hasRecord) {
        hasRecord = false;
        return true;
    }
    // A statement that has ended isn't busy. Another step would start it afresh and, for an
    // INSERT, write a second time.
    if (!sqlite3_stmt_busy(reader)) return false;
    int result = sqlite3_step(reader);
    if (result != SQLITE_ROW && result != SQLITE_DONE) throw Error(sqlite3_errmsg(sqlite3_db_handle(reader)));
    return result == SQLITE_ROW;
}

int64_t DataBaseReader::ReadInt64() { return reader ? sqlite3_column_int64(reader, index++) : 0; }
double DataBaseReader::ReadDouble() { return reader ? sqlite3_column_double(reader, index++) : 0; }

std::string DataBaseReader::ReadString() {
    auto text = reader ? reinterpret_cast<const char*>(sqlite3_column_text(reader, index++)) : nullptr;
    return text ? text : "";
}

std::string DataBaseReader::ReadName() const {
    auto name = reader ? sqlite3_column_name(reader, index) : nullptr;
    return name ? name : "";
}

int DataBaseReader::GetReadCount() const { return reader ? sqlite3_column_count(reader) : 0; }
