#pragma once
#include <memory>
#include <string>

#include "foundation/records/DataBaseReader.h"

struct sqlite3;

namespace Tavo::DB {
// One SQLite file in the player's data folder, open while a statement runs. What goes wrong throws an Error.
class DataBase {
public:
    explicit DataBase(std::string name);

    bool Open();  // false when it is open already
    void Ready();
    void Execute(const std::string& text);
    DataBaseReader reader() const { return {statement.get(), hasRecord}; }
    void BeginTran();
    void CommitTran();
    void RollBackTran();
    void Finish();  // what isn't committed is undone
    void Close() { Finish(); }

    bool isReady() const { return handler != nullptr; }
    bool isTransaction() const;
    const std::string& dbPath() const { return path; }

private:
    struct Closer {
        void operator()(sqlite3* database) const;
        void operator()(sqlite3_stmt* statement) const;
    };
    void Seed() const;
    void Check(int result) const;
    void Run(const char* text);

    std::string dbName, path;
    std::unique_ptr<sqlite3, Closer> handler;
    std::unique_ptr<sqlite3_stmt, Closer> statement;
    bool hasRecord = false;
};
}  // namespace Tavo::DB
