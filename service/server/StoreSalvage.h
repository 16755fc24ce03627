#pragma once
#include <sqlite3.h>

#include <memory>
#include <string>

namespace Service {
struct CloseDatabase {
    void operator()(sqlite3* database) const { sqlite3_close_v2(database); }
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Database = std::unique_ptr<sqlite3, CloseDatabase>;

Database OpenDatabase(const std::string& path);     // as it is, whatever wrote it. Only its owner may read a new one
void BackUp(sqlite3* from, const std::string& to);  // all that it holds, also when its file is gone meanwhile
// Whether that error of SQLite tells that the file isn't what was written. A part of the disk that can't be read any
// more is damage too.
bool IsDamage(int error);
// What SQLite finds wrong when it reads all of it; empty when nothing is. Throws when that can't be told.
std::string DamageOf(const std::string& path);
// Makes a new file of all rows that can still be read; an empty one when they would be of no use. Whether none is
// missing.
bool Salvage(const std::string& damaged, const std::string& fresh);
}  // namespace Service
