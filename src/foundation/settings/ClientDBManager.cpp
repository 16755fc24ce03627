/*
 * Creates the stores of this machine and passes calls on to them, either to all in the order of
 * EClientDB or to the one that an index names. It does no storing itself: what part means is up to
 * each store.
 */
#include "foundation/settings/ClientDBManager.h"

#include "foundation/settings/InGameMissionDB.h"
#include "foundation/settings/TestDB.h"

ClientDBManager::ClientDBManager() {
    // TestDB gets the function itself and can build its keys with it.
    db[+EClientDB::TestDB] = std::make_unique<TestDB>("TestDB", GenerateKey);
    db[+EClientDB::InGameMissionDB] = std::make_unique<InGameMissionDB>();
}

std::string ClientDBManager::GenerateKey(const std::string& uniqueKey, const std::string& valueKey) {
    // "user" and "level" give "user_level". The parts aren't escaped, so "a_b" with "c" and "a"
    // with "b_c" give the same key.
    return uniqueKey + "_" + valueKey;
}

void ClientDBManager::Load(int part) {
    // There is no check for null here, so the constructor must fill every place of the array.
    for (auto& store : db) store->Load(part);
}
void ClientDBManager::Save(int part) {
    for (auto& store : db) store->Save(part);
}
void ClientDBManager::Clear(int part) {
    for (auto& store : db) store->Clear(part);
}
void ClientDBManager::OverLay(const DBBase& record, int part) {
    for (auto& store : db) store->OverLay(record, part);
}

void ClientDBManager::Load(EClientDB index, int part) {
    // An index out of range is passed over without a word, here and in the calls below.
    if (auto* store = GetDB(index)) store->Load(part);
}
void ClientDBManager::Save(EClientDB index, int part) {
    if (auto* store = GetDB(index)) store->Save(part);
}
void ClientDBManager::Clear(EClientDB index, int part) {
    if (auto* store = GetDB(index)) store->Clear(part);
}
void ClientDBManager::Apply(EClientDB index, const DBBase& record, int part) {
    if (auto* store = GetDB(index)) store->Apply(record, part);
}
void ClientDBManager::Apply(EClientDB index, const DBRecords& records, int part) {
    if (auto* store = GetDB(index)) store->Apply(records, part);
}
void ClientDBManager::OverLay(EClientDB index, const DBBase& record, int part) {
    if (auto* store = GetDB(index)) store->OverLay(record, part);
}
