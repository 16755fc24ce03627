/*
 * Owns the databases by name and runs the text in dbWriter on the current one. Query picks the
 * database and empties the writer, the caller adds lines, and ExecuteEx or the single steps carry
 * them out. Each step goes through Try, which turns an exception into a log line and false, so
 * callers check answers and catch nothing. The read callback runs inside Execute, while the
 * statement is still alive.
 */
#include "foundation/records/DataBaseManager.h"

#include "runtime/base/Log.h"

using namespace Tavo::DB;

DataBaseManager& DataBaseManager::Inst() {
    // Never deleted, so it still works for whatever is torn down at exit.
    static auto& instance = *new DataBaseManager;
    return instance;
}

void DataBaseManager::Initialize() {
    Destroy();
    dbWriter.Reset(0);
}

DataBase* DataBaseManager::AddDataBase(const std::string& name) {
    if (name.empty()) return nullptr;
    auto& dataBase = dataBases[name];
    if (!dataBase) dataBase = std::make_unique<DataBase>(name);
    if (!currentDB) currentDB = dataBase.get();
    return dataBase.get();
}

DataBase* DataBaseManager::GetDataBase(const std::string& name) const {
    auto found = dataBases.find(name);
    return found == dataBases.end() ? nullptr : found->second.get();
}

bool DataBaseManager::UseDB(const std::string& name) {
    // An unknown name leaves no current database, and the steps then answer false until another is
    // chosen.
    currentDB = GetDataBase(name);
    return currentDB;
}

DataBaseWriter& DataBaseManager::Query(int key, const std::string& name) {
    if (!name.empty()) UseDB(name);
    dbWriter.Reset(key);
    return dbWriter;
}

bool DataBaseManager::ExecuteEx(bool useTran) {
    // The chain stops at the first failure. Finish runs either way and, by closing the file, drops
    // an open transaction.
    bool isDone = Ready(useTran) && Execute() && CommitTran();
    Finish();
    return isDone;
}

bool DataBaseManager::Ready(bool useTran) {
    return Try([&] {
        currentDB->Ready();
        // SQLite refuses a BEGIN within a transaction, so a second Ready joins the one that is
        // open.
        if (useTran && !currentDB->isTransaction()) currentDB->BeginTran();
    });
}

bool DataBaseManager::Execute() {
    return Try([&] {
        currentDB->Execute(dbWriter.ToCommand());
        auto reader = currentDB->reader();
        if (onReadFunc) onReadFunc(dbWriter.execKey, reader);
    });
}

bool DataBaseManager::CommitTran() {
    return Try([&] { currentDB->CommitTran(); });
}

void DataBaseManager::RollbackTran() {
    Try([&] { currentDB->RollBackTran(); });
}

void DataBaseManager::Finish() {
    if (currentDB) currentDB->Finish();
}

bool DataBaseManager::Try(const std::function<void()>& work) {
    if (!currentDB) return false;
    try {
        work();
        return true;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return false;
    }
}

void DataBaseManager::Close() {
    for (auto& [name, dataBase] : dataBases) dataBase->Close();
}

void DataBaseManager::Close(const std::string& name) {
    if (auto dataBase = GetDataBase(name)) dataBase->Close();
}

void DataBaseManager::Destroy() {
    // It points into the map and would dangle once that is cleared.
    currentDB = nullptr;
    dataBases.clear();
}
