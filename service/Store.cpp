/*
 * Opens the SQLite file, makes its tables and runs statements on it. Run, Rows and Value each make
 * a Query, which borrows a prepared statement from the store, binds the values, steps, and hands
 * it back reset. Errors become StoreError with SQLite's own message.
 */
#include "service/Store.h"

#include <sys/stat.h>

namespace Service {
Store::Store(const std::string& path) {
    // The umask belongs to the whole process, so it is put back before anything here can throw.
    mode_t others = umask(077);  // its owner alone reads it, and the files SQLite puts beside it
    sqlite3* opened = nullptr;
    int result = sqlite3_open(path.c_str(), &opened);
    umask(others);
    // SQLite mostly gives a handle even when opening fails; Fail needs it for the message, and it
    // must be closed.
    database.reset(opened);
    if (result != SQLITE_OK) Fail("can't open " + path);
    sqlite3_extended_result_codes(opened, 1);
    sqlite3_busy_timeout(opened, 5000);
    // A change is on the disk before it is answered: not even a power cut takes back what a player was told he has.
    for (auto sql : {"PRAGMA journal_mode = WAL", "PRAGMA synchronous = FULL", "PRAGMA foreign_keys = ON"}) Run(sql);
    // A schema's text may hold several statements. sqlite3_exec runs them all, while a Query would
    // prepare only the first.
    for (auto sql : Schema::all())
        if (sqlite3_exec(opened, sql, nullptr, nullptr, nullptr) != SQLITE_OK) Fail(sql);
}

void Store::Transact(const std::function<bool()>& work) {
    // Takes the write lock at once, so a wait for another writer comes before the work and not in
    // its middle. SQLite refuses a BEGIN inside a transaction, so calls of Transact can't be
    // nested.
    Run("BEGIN IMMEDIATE");
    try {
        Run(work() ? "COMMIT" : "ROLLBACK");
    } catch (...) {
        // A full disk may have ended the transaction already.
        if (!sqlite3_get_autocommit(database.get())) Run("ROLLBACK");
        throw;
    }
}

void Store::Fail(std::string_view what) const {
    throw StoreError(std::string("the store: ") + sqlite3_errmsg(database.get()) + " (" + std::string(what) + ")");
}

Store::Query::Query(Store& store, std::string_view sql) {
    auto kept = store.statements.find(sql);
    if (kept == store.statements.end()) {
        if (sqlite3_prepare_v3(store.database.get(), sql.data(), int(sql.size()), SQLITE_PREPARE_PERSISTENT, &statement,
                               nullptr) != SQLITE_OK)
            store.Fail(sql);
        kept = store.statements.emplace(sql, statement).first;
    }
    // The store owns the statement. Two live queries with the same text would share it and disturb
    // each other's rows.
    statement = kept->second.get();
}

Store::Query::~Query() {
    sqlite3_reset(statement);
    sqlite3_clear_bindings(statement);
}

bool Store::Query::Step() {
    int result = sqlite3_step(statement);
    if (result == SQLITE_ROW) return true;
    if (result == SQLITE_DONE) return false;
    throw StoreError(std::string("the store: ") + sqlite3_errmsg(sqlite3_db_handle(statement)) + " (" +
                     sqlite3_sql(statement) + ")");
}

void Store::Query::BindText(int index, std::string_view text) {
    // SQLite doesn't copy the text. It must outlive the Query, as the arguments of Run, Rows and
    // Value do.
    sqlite3_bind_text(statement, index, text.data(), int(text.size()), SQLITE_STATIC);
}

void Store::Query::CheckCount(int bound) const {
    // The count is the highest number of a "?": one that uses ?1 and ?2 twice each takes two
    // values.
    if (bound != sqlite3_bind_parameter_count(statement))
        throw StoreError(std::string("the store: a statement needs another number of values (") +
                         sqlite3_sql(statement) + ")");
}

// NULL becomes an empty string.
std::string Store::Query::Text(int index) const {
    auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, index));
    return text ? std::string(text, size_t(sqlite3_column_bytes(statement, index))) : std::string();
}

std::vector<const char*>& Schema::all() {
    static std::vector<const char*> all;
    return all;
}
}  // namespace Service
