/*
 * Declares the single owner of the client stores, which are reached by their EClientDB index.
 * Calls without an index go to every store, calls with one to that store alone.
 */
#pragma once
#include <array>

#include "foundation/Singleton.h"
#include "foundation/settings/IClientDB.h"
#include "runtime/base/Enum.h"

// total sizes the array and must stay last. A new store goes before it and needs its line in the
// constructor.
ENUM(EClientDB, TestDB, InGameMissionDB, total)

// All stores of this machine.
class ClientDBManager : public Singleton<ClientDBManager> {
public:
    ClientDBManager();

    static std::string GenerateKey(const std::string& uniqueKey, const std::string& valueKey);
    IClientDB* GetDB(EClientDB index) const { return IsValid(index) ? db[size_t(index)].get() : nullptr; }
    // As size_t a negative index becomes huge, so one comparison rejects both ends.
    bool IsValid(EClientDB index) const { return size_t(index) < db.size(); }

    // In every store
    void Load(int part);
    void Save(int part);
    void Clear(int part);
    void OverLay(const DBBase& record, int part);
    // In one
    void Load(EClientDB index, int part);
    void Save(EClientDB index, int part);
    void Clear(EClientDB index, int part);
    void Apply(EClientDB index, const DBBase& record, int part);
    void Apply(EClientDB index, const DBRecords& records, int part);
    void OverLay(EClientDB index, const DBBase& record, int part);

private:
    std::array<std::unique_ptr<IClientDB>, +EClientDB::total> db;
};
