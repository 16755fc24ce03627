#include "service/server/StoreMark.h"

#include <array>
#include <cstdlib>

#include "runtime/base/Format.h"

namespace Service::StoreMark {
namespace {
// Two numbers that SQLite leaves to the game.
constexpr auto newest = "PRAGMA user_version", before = "PRAGMA application_id";
constexpr int placeOfNewest = 60;  // in the file

std::optional<int> Number(sqlite3* database, const char* sql) {
    std::optional<int> number;
    auto read = [](void* to, int, char** values, char**) {
        *static_cast<std::optional<int>*>(to) = std::atoi(values[0]);
        return 0;
    };
    sqlite3_exec(database, sql, read, &number, nullptr);
    return number;
}

// Never back to one that an earlier copy has.
int Turned(int mark) { return int(uint32_t(mark) + 1); }

bool Write(sqlite3* database, int last, int next) {
    const std::string sql = Format("{0} = {1}; {2} = {3}", before, last, newest, next);
    return sqlite3_exec(database, sql.c_str(), nullptr, nullptr, nullptr) == SQLITE_OK;
}
}  // namespace

std::optional<int> OfFile(sqlite3* database) {
    sqlite3_file* file = nullptr;
    sqlite3_file_control(database, "main", SQLITE_FCNTL_FILE_POINTER, &file);
    if (!file || !file->pMethods) return {};  // it is in memory
    std::array<uint8_t, 4> bytes{};
    const int result = file->pMethods->xRead(file, bytes.data(), int(bytes.size()), placeOfNewest);
    if (result != SQLITE_OK && result != SQLITE_IOERR_SHORT_READ) return {};
    return int(uint32_t(bytes[0]) << 24 | uint32_t(bytes[1]) << 16 | uint32_t(bytes[2]) << 8 | bytes[3]);
}

bool isKnown(sqlite3* database) {
    const auto mark = OfFile(database), last = Number(database, newest), first = Number(database, before);
    return !mark || !last || !first || mark == last || mark == first;
}

bool Renew(sqlite3* database) {
    const auto mark = OfFile(database);
    if (!mark || Number(database, newest) != mark) return true;
    // Who reads the file may hold up a part of the log. Until all of it is there, the mark isn't on the disk yet.
    int all = 0, done = 0;
    if (sqlite3_wal_checkpoint_v2(database, "main", SQLITE_CHECKPOINT_PASSIVE, &all, &done) != SQLITE_OK || all != done)
        return false;
    int next = 0;
    sqlite3_randomness(sizeof(next), &next);
    return Write(database, *mark, next);
}

void Turn(sqlite3* database) {
    const auto mark = OfFile(database);                     // 0 in all that had none yet
    if (!mark || Number(database, newest) != mark) return;  // a log has begun
    const bool isNew = !Number(database, "SELECT 1 FROM sqlite_schema");
    *mark || isNew ? Write(database, *mark, Turned(*mark)) : Renew(database);
    sqlite3_wal_checkpoint(database, nullptr);
}

bool isOfCopy(sqlite3* database) {
    const int mark = OfFile(database).value_or(0);
    const auto last = Number(database, newest);
    const bool wasMadeMeanwhile = mark && last == mark;
    // The turned one stays in the log alone when somebody read the file as it was opened.
    return wasMadeMeanwhile || last == Turned(mark) || Number(database, before) == Turned(mark);
}
}  // namespace Service::StoreMark
