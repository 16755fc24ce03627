/*
 * Opens one SQLite file, runs statement texts on it and lets go of it again. Execute prepares a
 * text and takes its first step at once, so a reader made afterwards starts on a row that is
 * already fetched. BEGIN, COMMIT and ROLLBACK go through Run, which needs no kept statement. Open
 * has to come before any of these, and Finish ends both the statement and the connection.
 */
#include "foundation/records/DataBase.h"

#include <sqlite3.h>

#include <filesystem>
#include <fstream>

#include "runtime/asset/Assets.h"
#include "runtime/base/Error.h"
#include "runtime/base/Format.h"
#include "runtime/device/Folders.h"

using namespace Tavo::DB;

void DataBase::Closer::operator()(sqlite3* database) const { sqlite3_close_v2(database); }
void DataBase::Closer::operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }

DataBase::DataBase(std::string name) : dbName(std::move(name)), path(Folders::Data() + "/" + dbName + ".s3db") {}

bool DataBase::Open() {
    if (handler) return false;
    Seed();
    sqlite3* opened = nullptr;
    int result = sqlite3_open_v2(path.c_str(), &opened, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, nullptr);
    // SQLite can hand back a connection even when opening fails, so it is owned before the result
    // is looked at.
    handler.reset(opened);
    if (result != SQLITE_OK) {
        handler.reset();
        throw Error(Format("{0}: {1}", path, sqlite3_errstr(result)));
    }
    sqlite3_busy_timeout(opened, 2000);
    return true;
}

// A new player starts with the database that comes with the game, if one does.
void DataBase::Seed() const {
    if (std::filesystem::exists(path)) return;
    auto packed = Assets::Find(Format("databases/{0}.s3db", dbName));
    if (!packed) return;
    // Written under another name and renamed when complete: a copy broken off halfway never stands
    // at path, where the check above would take it for a finished database.
    std::string half = path + ".new";
    std::ofstream file(half, std::ios::binary);
    file << *packed;
    file.close();
    if (!file) throw Error(Format("can't write {0}", half));
    std::filesystem::rename(half, path);
}

void DataBase::Ready() { Open(); }

void DataBase::Execute(const std::string& text) {
    sqlite3_stmt* made = nullptr;
    statement.reset();
    Check(sqlite3_prepare_v2(handler.get(), text.c_str(), int(text.size()), &made, nullptr));
    statement.reset(made);
    int result = sqlite3_step(made);
    hasRecord = result == SQLITE_ROW;
    // A row and the end are both success, though neither is SQLITE_OK, the one code that Check
    // lets pass.
    if (result != SQLITE_DONE) Check(hasRecord ? SQLITE_OK : result);
}

void DataBase::BeginTran() { Run("BEGIN IMMEDIATE"); }

void DataBase::CommitTran() {
    if (isTransaction()) Run("COMMIT");
}

void DataBase::RollBackTran() {
    statement.reset();
    if (isTransaction()) Run("ROLLBACK");
}

void DataBase::Finish() {
    // The statement goes first, since sqlite3_close_v2 keeps a connection alive until its last
    // statement is finalized.
    statement.reset();
    handler.reset();
}

// SQLite leaves autocommit at BEGIN and returns to it after COMMIT or ROLLBACK, also when an error
// made it roll back by itself.
bool DataBase::isTransaction() const { return handler && !sqlite3_get_autocommit(handler.get()); }

void DataBase::Check(int result) const {
    if (result != SQLITE_OK) throw Error(Format("{0}: {1}", dbName, sqlite3_errmsg(handler.get())));
}

void DataBase::Run(const char* text) { Check(sqlite3_exec(handler.get(), text, nullptr, nullptr, nullptr)); }
