#include "service/server/StoreSalvage.h"

#include <sys/stat.h>

#include <filesystem>
#include <vector>

#include "runtime/base/Format.h"
#include "service/server/Store.h"

namespace Service {
namespace {
using Statement = std::unique_ptr<sqlite3_stmt, CloseDatabase>;

Statement Prepare(const Database& database, const std::string& sql) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(database.get(), sql.c_str(), -1, &statement, nullptr);
    return Statement(statement);  // none when the file can't tell what the statement needs
}
bool Run(const Database& database, const std::string& sql) {
    return sqlite3_exec(database.get(), sql.c_str(), nullptr, nullptr, nullptr) == SQLITE_OK;
}
std::string Text(const Statement& row, int column) {
    auto* text = reinterpret_cast<const char*>(sqlite3_column_text(row.get(), column));
    return text ? text : "";
}

// A part of the schema, as it was made: the first word of what it is, its name and its SQL.
struct Part {
    std::string type, name, sql;
};

bool ReadSchema(const Database& damaged, std::vector<Part>& parts) {
    const auto rows = Prepare(damaged, "SELECT type, name, sql FROM sqlite_schema WHERE sql IS NOT NULL");
    int result = SQLITE_CORRUPT;
    while (rows && (result = sqlite3_step(rows.get())) == SQLITE_ROW)
        parts.push_back({Text(rows, 0), Text(rows, 1), Text(rows, 2)});
    return result == SQLITE_DONE;
}

// Rows keep their number where they have one. What is there already stays.
Statement Insertion(const Database& fresh, const std::string& table, const Statement& rows) {
    std::string columns, values;
    for (int i = 0; i < sqlite3_column_count(rows.get()); ++i) {
        columns += (i ? ", \"" : "\"") + std::string(sqlite3_column_name(rows.get(), i)) + "\"";
        values += i ? ", ?" : "?";
    }
    return Prepare(fresh, Format("INSERT OR IGNORE INTO \"{0}\" ({1}) VALUES ({2})", table, columns, values));
}

// The damaged store, and the new one. They have a connection each: a row that can't be read ends all that its
// connection has begun.
struct Stores {
    const Database damaged, fresh;

    // False when it came upon a row that can't be read.
    bool CopyRows(const std::string& table, const std::string& what, const std::string& order = {}) const {
        const auto rows = Prepare(damaged, Format("SELECT {0} FROM \"{1}\" NOT INDEXED{2}", what, table, order));
        if (!rows) return false;
        const auto insert = Insertion(fresh, table, rows);
        int result;
        while ((result = sqlite3_step(rows.get())) == SQLITE_ROW) {
            for (int i = 0; i < sqlite3_column_count(rows.get()); ++i)
                sqlite3_bind_value(insert.get(), i + 1, sqlite3_column_value(rows.get(), i));
            sqlite3_step(insert.get());
            sqlite3_reset(insert.get());
        }
        return result == SQLITE_DONE;
    }

    // From its beginning, and where that ends too early, from its end.
    bool CopyTable(const std::string& table) const {
        const bool hasRowIds = bool(Prepare(fresh, Format("SELECT rowid FROM \"{0}\"", table)));
        const std::string what = hasRowIds ? "rowid, *" : "*";
        if (CopyRows(table, what)) return true;
        std::string order = "rowid DESC";
        if (!hasRowIds) {
            const auto keys = Prepare(fresh,
                                      "SELECT group_concat('\"' || name || '\" DESC') FROM (SELECT name FROM"
                                      " pragma_table_info('" +
                                          table + "') WHERE pk ORDER BY pk)");
            sqlite3_step(keys.get());
            order = Text(keys, 0);
        }
        CopyRows(table, what, " ORDER BY " + order);
        return false;
    }
};
}  // namespace

Database OpenDatabase(const std::string& path) {
    const mode_t others = umask(077);
    sqlite3* opened = nullptr;
    const int result = sqlite3_open(path.c_str(), &opened);
    umask(others);
    Database database(opened);
    if (result != SQLITE_OK) throw StoreError(Format("can't open {0}: {1}", path, sqlite3_errmsg(opened)));
    sqlite3_extended_result_codes(opened, 1);
    sqlite3_busy_timeout(opened, 5000);
    return database;
}

void BackUp(sqlite3* from, const std::string& to) {
    const auto target = OpenDatabase(to);
    auto* backup = sqlite3_backup_init(target.get(), "main", from, "main");
    if (backup) sqlite3_backup_step(backup, -1), sqlite3_backup_finish(backup);
    if (sqlite3_errcode(target.get()) != SQLITE_OK)
        throw StoreError(Format("can't copy the store to {0}: {1}", to, sqlite3_errmsg(target.get())));
}

bool IsDamage(int error) {
    return (error & 0xff) == SQLITE_CORRUPT || (error & 0xff) == SQLITE_NOTADB || error == SQLITE_IOERR_READ;
}

std::string DamageOf(const std::string& path) {
    const auto database = OpenDatabase(path);
    Run(database, "PRAGMA ignore_check_constraints = ON");  // they are the game's affair
    const auto check = Prepare(database, "PRAGMA integrity_check(1)");
    if (check && sqlite3_step(check.get()) == SQLITE_ROW) {
        const std::string found = Text(check, 0);
        return found == "ok" ? "" : found;
    }
    const int error = sqlite3_extended_errcode(database.get());
    const std::string why = sqlite3_errmsg(database.get());
    if (IsDamage(error)) return why;
    throw StoreError(Format("can't check {0}: {1}", path, why));
}

bool Salvage(const std::string& damaged, const std::string& fresh) {
    for (auto end : {"", "-journal"}) std::filesystem::remove(fresh + end);
    const Stores stores{OpenDatabase(damaged), OpenDatabase(fresh)};
    const Database& to = stores.fresh;
    Run(to, "BEGIN");
    // Without all tables, and what was done to them, the rest is of no use to a game.
    std::vector<Part> parts;
    bool isWhole = ReadSchema(stores.damaged, parts), isKnown = true;
    for (auto& part : parts)
        if (part.name == "schemaSteps") isKnown = Run(to, part.sql) && stores.CopyTable(part.name);
    if (!isWhole || !isKnown) {
        Run(to, "ROLLBACK");
        return false;
    }
    for (auto& part : parts)
        if (part.type == "table" && part.name != "schemaSteps" && !part.name.starts_with("sqlite_")) {
            Run(to, part.sql);
            isWhole &= stores.CopyTable(part.name);
        }
    // The highest numbers that were ever given, which also those of lost rows have used up.
    if (Run(to, "DELETE FROM sqlite_sequence")) isWhole &= stores.CopyRows("sqlite_sequence", "*");
    for (auto& part : parts)
        if (part.type != "table") isWhole &= Run(to, part.sql);
    return Run(to, "COMMIT") && isWhole;
}
}  // namespace Service
