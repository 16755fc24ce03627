#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>

#include "foundation/records/DataBase.h"
#include "foundation/records/DataBaseWriter.h"

namespace Tavo::DB {
// Runs statements on the small databases of this machine:
//     mgr.Query(key).Line("DELETE FROM GameRecord WHERE CardUID = {0}", cardUID);
//     if (!mgr.ExecuteEx()) …
class DataBaseManager {
public:
    using ReadFunc = std::function<void(int key, DataBaseReader& reader)>;

    static DataBaseManager& Inst();

    void Initialize();
    DataBase* AddDataBase(const std::string& name);  // the first one becomes the current one
    DataBase* GetDataBase(const std::string& name) const;
    bool UseDB(const std::string& name);
    bool isUseDB() const { return currentDB; }

    // Starts a statement. Its key tells the read handler whose rows they are.
    DataBaseWriter& Query(int key, const std::string& name = "");
    // Runs it on its own: the file is open only meanwhile, and nothing has changed when it answers false.
    bool ExecuteEx(bool useTran = true);

    // Several statements that belong together: Ready, Execute…, CommitTran, Finish. After a false there is nothing but
    // Finish, which undoes all that isn't committed.
    bool Ready(bool useTran = true);
    bool Execute();
    bool CommitTran();
    void RollbackTran();
    void Finish();

    // Hears of each statement that ran, and reads its rows at once.
    void RegistReadCallback(ReadFunc onRead) { onReadFunc = std::move(onRead); }
    void Close();
    void Close(const std::string& name);
    void Destroy();

private:
    bool Try(const std::function<void()>& work);

    std::map<std::string, std::unique_ptr<DataBase>> dataBases;
    DataBaseWriter dbWriter;
    ReadFunc onReadFunc;
    DataBase* currentDB = nullptr;
};
}  // namespace Tavo::DB
